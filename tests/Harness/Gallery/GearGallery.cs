namespace Zund.Harness;

internal static class GearGallery
{
    [Gallery(Saves.Maxed)]
    public static void Sets(Play game)
    {
        var equipment = Game.Instance.HeroBattleRoyaleEquipment;
        var figures = Enumerable.Range(0, HeroEquipmentState.EquipmentGroups.Count + 2).Select(Dressed);
        game.Show(Theme.DarkPage(null, Ui.Grid(3, 0).With(figures))).Picture();

        // After the bare lord and the seven sets comes one of mixed pieces.
        Node Dressed(int set)
        {
            var figure = Node.With<HeroFigure>().Anchor(Align.Center).Scale(0.62f);
            foreach (var (row, entry) in HeroEquipmentState.EquipmentConfigurationSettings.Index())
            {
                var wanted = set > HeroEquipmentState.EquipmentGroups.Count ? (row * 3 + 1) % 7 + 1 : set;
                figure.EquipHero(
                    entry,
                    equipment.CurrentEquipmentItems.Find(piece =>
                        piece.ItemTypeKey == entry.Item_key && piece.Definition.SetNumber == wanted
                    )
                );
            }
            return Ui.Stack(figure).Height(610);
        }
    }
}
