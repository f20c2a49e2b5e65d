namespace tovo.Metrics;

/// <summary>A first-day scoring rule: the action earns its points once it has happened that many times.</summary>
public sealed record AppsFlyerEvent(AppsFlyerEvent.EventName Name, int Count, int Points)
{
    public enum EventName
    {
        None,
        collectQuest,
        startResearch,
        startTrain,
        readConversation,
        readReport,
        readSystemMessage,
        useHeroSkillPoints,
        requestHelp,
        helpAll,
        freeTeleport,
        changeName,
        connectFacebook,
        sendChatMessage,
        activateVip,
        purchaseStoreItem,
        connectEmail,
        replyConversation,
        startConversation,
    }
}
