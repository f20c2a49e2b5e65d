using Zund.LocalServer.Heroes;

namespace Zund.Harness;

[WithoutOpener(Named = ["UIUserProfileCommanders"])]
internal static class LordGallery
{
    [Gallery(Saves.Midgame)]
    public static void Profile(Play game)
    {
        game.Tap("Header Profile").Picture().Tap("Refill Stamina").Picture("Stamina").Escape().Wait(1);
        game.Tap("Open Lord").Picture("Lord").Tap("LordBoosts").Picture("Boosts").Escape();
        game.Tap("LordSkills").Picture("Skills").Tap("Construction_1").Tap("Add Point").Picture("Skill").Escape();
        game.Tap("Stone_Production_2").Picture("LockedSkill");
    }

    [Gallery(Saves.NewPlayer)]
    public static void FirstLevel(Play game)
    {
        game.Server.With(player => player.GrantXp(120));
        game.Wait(2).Picture("LevelUp").Tap("Continue").Tap("Header Profile").Picture("Profile");
        game.Tap("Refill Stamina").Tap("Use").Wait(1).Tap("Use").Wait(8).Picture("NoStaminaItems");
    }

    [Gallery(Saves.Maxed)]
    public static void Arena(Play game)
    {
        var windows = GameManager.Instance.uiWindows;
        UIWindow.Show(windows.uiBattleRoyaleHeroSkillTree);
        game.Tap("Troop_Attack_1").Tap("SkillSetMax").Escape().Picture("Skills");
        game.Tap("March_Speed_2").Escape().Picture("LastSkills");
        GameManager.Instance.uiScripts.buildingInformationOverlay.ShowHeroArenaBoosts();
        game.Picture("Boosts");
    }

    [Gallery(Saves.Midgame)]
    public static void Presets(Play game)
    {
        game.ResearchPresets(2).OpenLord().Tap("LordPresets");
        game.Tap("hi_helmet").Tap("Equip").Tap("hi_weapon").Tap("Equip");
        game.Tap("LordSkills", beside: "Preset 1")
            .Tap("Troop_Attack_1")
            .Tap("SkillSetMax")
            .Escape()
            .Picture("Skills")
            .Escape();
        game.Tap("Rename Preset").Type("Preset Name", "To battle!").Picture("Rename").Tap("PresetRename").Wait(1);
        game.Tap("PresetSave").Picture("Incomplete").Tap("Ok").Wait(1).Tap("Preset Shortcut 1").Tap("Ok").Wait(8);
        game.Picture("Applied").Tap("LordPresets").Picture();
        GameManager.Instance.uiScripts.uiBattleRoyaleHeroPresetsWindow.ShowPanel(UIHeroPresetsWindow.LockedRow);
        game.Picture("Arena");
    }

    [Gallery]
    public static void Commanders(Play game)
    {
        game.StartGame(LocalServer.Seed.Midgame, LeadersArea.Commanders)
            .LogIn()
            .Tap("Header Profile")
            .Picture("Profile");
        UIWindow.Show(GameManager.Instance.uiWindows.UserProfilePanel);
        game.Picture("OlderProfile");
        Game.Instance.CommandersHandler.SelectedCommander = Game.Instance.CommandersHandler.commanders[0];
        UIWindow.Show(GameManager.Instance.uiWindows.UISkillTree);
        game.Picture("Skills");
    }
}
