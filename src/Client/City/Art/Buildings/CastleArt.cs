/*
 * Draws the castle for one stage on a square of 6 units. Castle is the entry point and fixes the
 * order of drawing: nothing here sorts by depth, so parts with larger x and z go down first and
 * nearer parts cover them. Keep, Crown, Turret and Spire stack upward, each taking its base from
 * the part below, while CornerTower, Curtain and Gatehouse form the ring around them. No state is
 * kept between calls; the helpers read style.Stage themselves to choose their form.
 */
namespace tovo.City.Art;

/// <summary>The castle: a keep behind a palisade, which grows curtain walls, turrets and at last a crown of spires.</summary>
internal static class CastleArt
{
    /// <summary>
    /// Centre lines of the ring on both axes, equally far from the edges of the 6-unit yard: 6 -
    /// 5.2 = 0.8.
    /// </summary>
    private const float Near = 0.8f;
    private const float Far = 5.2f;

    public static void Castle(Iso iso, Style style)
    {
        iso.Yard(6, style.Yard);
        iso.Patch(1, 1, 4.2f, 4.2f, style.Lawn);
        iso.Patch(2.5f, 0.1f, 1, 2.4f, style.Yard);

        // The farthest corner comes before the walls that meet there. From stage 3 on it is left
        // out.
        if (style.Stage <= 2)
            CornerTower(iso, style, Far, Far, 1);
        Curtain(iso, style, new(Far - 0.5f, Far), new(Near, Far));
        Curtain(iso, style, new(Far, Far - 0.5f), new(Far, Near));
        Keep(iso, style);
        iso.Oak(1.6f, 1.9f, 0.62f, style.Foliage);
        CornerTower(iso, style, Near, Far, 1);
        CornerTower(iso, style, Far, Near, 1);
        Curtain(iso, style, new(Near, Far - 0.55f), new(Near, Near));
        // This wall ends at x 3.7 and the one after the gatehouse begins at 2.3. The gatehouse
        // spans 2.25 to 3.75, so it overlaps both ends by 0.05; move all three together or a gap
        // shows.
        Curtain(iso, style, new(Far - 0.55f, Near), new(3.7f, Near));
        Gatehouse(iso, style);
        Curtain(iso, style, new(2.3f, Near), new(Near, Near));
        CornerTower(iso, style, Near, Near, 0.75f);
        iso.Bush(0.25f, 3.6f, 1.1f, leaves: style.Foliage);
        iso.Bush(0.25f, 2.4f, 1.2f, Hues.Snow, style.Foliage);
    }

    private static void Keep(Iso iso, Style style)
    {
        var roof = Material.Tiles(style.CastleRoof);
        var height = style.Grow(1.9f, 3);
        // Rises behind the keep, so it must be drawn before it for the keep's walls to hide its
        // lower part.
        if (style.Stage >= 5)
            Turret(iso, style, 5.05f, 3.8f, 0.42f, height + 2);
        var keep = iso.Box(2.1f, 2.1f, 2.6f, 2.6f, height, style.Stone)
            .Windows(3, 3, height - 0.85f, 0.5f)
            .OnRight(wall => wall.Door(0.4f, 0.6f, 0.9f));
        if (style.Stage >= 4)
            keep.Left.Banner(0.3f, height - 0.95f, style.Banner).Banner(0.66f, height - 0.95f, style.Banner);
        // Stage 1 is a timbered house with a hip roof. It returns early because battlements, crown
        // and bartizans need the flat stone top.
        if (style.Stage == 1)
        {
            keep.Storey(0.9f, Material.Timbering, 0.1f)
                .Windows(3, 3, 0.2f)
                .Hip(roof, 1.7f, style.Trim)
                .Flag(style.Banner, 0.9f);
            return;
        }

        // Crown runs as a callback, so it builds on the height of the finished parapet storey
        // rather than on the keep's wall height.
        keep.Storey(0.22f, style.Stone, 0.1f).Battlements(top => Crown(iso, style, top.Top));
        if (style.Stage >= 3)
        {
            Bartizan(iso, style, 2.15f, 4.65f, height - 0.5f);
            Bartizan(iso, style, 4.65f, 2.15f, height - 0.5f);
        }
    }

    /// <summary>
    /// The y passed in is the floor the crown stands on; the hall and the stage 6 turret both start
    /// there.
    /// </summary>
    private static void Crown(Iso iso, Style style, float y)
    {
        var roof = Material.Tiles(style.CastleRoof);
        if (style.Stage == 6)
            Turret(iso, style, 3.1f, 4.4f, 0.36f, 2.4f, y);
        var hall = iso.Box(2.55f, 2.55f, 1.7f, 1.7f, 1.1f, style.Upper, y).Windows(2, 2, 0.35f, 0.45f);
        // Up to stage 3 the hall has a roof. Later a turret takes its place at 3.4, 3.4, the
        // hall's centre: 2.55 + 1.7 / 2 = 3.4.
        if (style.Stage <= 3)
            hall.Hip(roof, style.Grow(1.3f, 2.6f), style.Trim).Flag(style.Banner, 0.9f);
        else
            hall.Storey(0.12f, style.Stone)
                .Battlements(top => Turret(iso, style, 3.4f, 3.4f, 0.62f, style.Grow(-0.2f, 1.7f), top.Top));
    }

    private static void Turret(Iso iso, Style style, float x, float z, float radius, float height, float y = 0)
    {
        var tower = iso.Tower(x, z, radius, height, style.Stone, y).Windows(0.62f, radius > 0.55f ? 3 : 1);
        Spire(tower, style).Flag(style.Banner, 0.6f);
    }

    /// <summary>A turret that hangs on a corner of the keep.</summary>
    private static void Bartizan(Iso iso, Style style, float x, float z, float y)
    {
        // The support widens from 0.05 to 0.36, the radius of the turret set on it, so the two
        // join without a step.
        iso.Lathe(x, z, style.Stone.Color, [new(0.05f, y - 0.45f), new(0.36f, y)]);
        Turret(iso, style, x, z, 0.36f, 1.3f, y);
    }

    /// <summary>
    /// The roof is sized from the radius after the optional trim ring is added, so it follows the
    /// ring. A radius of 0.36 gives a cone of 0.36 * 2.2 + 0.35 = 1.142.
    /// </summary>
    private static Round Spire(Round tower, Style style)
    {
        if (style.Stage >= 5)
            tower = tower.Storey(0.1f, style.Trim, 0.07f);
        return style.HasDomes
            ? tower.Onion(Material.Tiles(style.CastleRoof), tower.Radius * 2.3f)
            : tower.Cone(Material.Tiles(style.CastleRoof), tower.Radius * 2.2f + 0.35f);
    }

    /// <summary>
    /// x and z are the centre, which the square stage 1 tower turns into a corner by taking off
    /// half its width, 0.42. A share below 1 lowers the tower.
    /// </summary>
    private static void CornerTower(Iso iso, Style style, float x, float z, float share)
    {
        var height = style.Grow(1.4f, 2.6f) * share;
        if (style.Stage == 1)
        {
            iso.Box(x - 0.42f, z - 0.42f, 0.84f, 0.84f, height - 0.3f, Material.Logs)
                .Storey(0.6f, Material.Planks, 0.1f)
                .Windows(1, 1, 0.08f, 0.3f)
                .Hip(Material.Tiles(style.CastleRoof), 0.8f, style.Trim);
            return;
        }
        var tower = iso.Tower(x, z, 0.6f, height, style.Stone);
        // Stage 2 is flat-topped at each corner. In stages 3 and 4 only the tower with a share
        // below 1, the nearest one, stays flat; from stage 5 it has a spire too.
        if (style.Stage == 2 || (style.Stage <= 4 && share < 1))
            tower.Banner(0.35f, style.Banner).Storey(0.25f, style.Stone).Battlements();
        else
            Spire(tower.Banner(0.45f, style.Banner).Storey(0.55f, style.Stone, 0.07f).Windows(0.42f, 3, 0.28f), style)
                .Finial(Hues.Gold);
    }

    private static void Curtain(Iso iso, Style style, Vector2 from, Vector2 to)
    {
        if (style.Stage == 1)
            iso.Palisade(from, to, 1);
        else
            iso.Rampart(from, to, 0.45f, style.Grow(0.8f, 1.45f), style.Stone);
    }

    private static void Gatehouse(Iso iso, Style style)
    {
        var height = style.Grow(1.25f, 2);
        var gate = iso.Box(2.25f, 0.4f, 1.5f, 0.75f, height, style.Stage == 1 ? Material.Logs : style.Stone)
            .OnRight(wall =>
                wall.Portcullis(0.5f, 0.75f, style.Grow(0.9f, 1.2f), style.Stage >= 5 ? style.Trim : Hues.Cream)
            );
        // Reusing gate.Material keeps the parapet in logs at stage 1 and in stone at stage 2.
        if (style.Stage <= 2)
            gate.Storey(0.18f, gate.Material).Battlements(top => top.Flag(style.Banner, 0.9f));
        else
            gate.GableRight(Material.Tiles(style.CastleRoof), 0.85f, style.Trim, Emblem.Shield);
        iso.Brazier(3.95f, 0.25f);
        iso.Brazier(2.05f, 0.25f);
    }
}
