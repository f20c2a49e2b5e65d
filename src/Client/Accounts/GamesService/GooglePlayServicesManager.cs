namespace tovo.Accounts;

/// <summary>The ids under which the games service knows our achievements and leaderboards.</summary>
public static class GooglePlayServicesManager
{
    public static class Achievements
    {
        public const string IncreaseYourPower = "increase-your-power";
        public const string BiggerCastle = "bigger-castle";
        public const string TrainYourTroops = "train-your-troops";
        public const string ExperiencedHero = "experienced-hero";
        public const string Researches = "researches";
        public const string JoinAlliance = "join-alliance";
        public const string ResearchNewTroops = "research-new-troops";
        public const string ImproveScoutingLevel = "improve-scouting-level";
        public const string RaiseYourArmy = "raise-your-army";
        public const string UpgradeCastle = "upgrade-castle";
    }

    public static class Leaderboards
    {
        public const string TotalTroopsKilled = "troops-killed";
        public const string TotalMonstersKilled = "monsters-killed";
    }

    public static class Events
    {
        public const string MonsterKilled = "monster-killed";
    }

    public static class Quests
    {
        public const string MonstersKilled100 = "kill-100-monsters";
    }
}
