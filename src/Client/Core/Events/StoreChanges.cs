namespace Fernreach.Client.Core.Events;

/// <summary>
/// Counts the moments at which something that the client keeps of the game may have changed: whatever the server tells,
/// and what is announced on <see cref="Messenger"/>. Views compare the count, and draw again.
/// </summary>
public static class StoreChanges
{
    /// <summary>They come every few seconds while nothing happens, and no window shows what they bring.</summary>
    private static readonly HashSet<ProtocolId> Polls =
    [
        ProtocolId.E_HEART_BEAT_1000,
        ProtocolId.E_SYNC_SERVER_TIME_1007,
        ProtocolId.E_GetScenePlayerInfoCS_2002,
        ProtocolId.E_GetScenePosInfoCS_2004,
        ProtocolId.E_GAME_TIME_2081,
        ProtocolId.E_GET_ALL_CHAT_DATA_MSG_5010,
    ];

    private static readonly HashSet<JxMacro> Announcements =
    [
        JxMacro.CLOSE_CHARACTER_WINDOW_UPDATE_CITY_FORMATION,
        JxMacro.CST_BACKPACK_ITEMS_UPDATE,
        JxMacro.CST_CHARACTER_INFO_IS_UPDATED,
        JxMacro.CST_CHARACTER_NEW_COMING,
        JxMacro.CST_CHARACTER_UPDATE_RED_POINT,
        JxMacro.CST_EQUIP_SUCC,
        JxMacro.CST_ITEM_UPDATE,
        JxMacro.CST_PLAYER_LEVEL_UP,
        JxMacro.CST_UPDATE_CURRENCY,
        JxMacro.CST_UPDATE_PLAYER_DATA,
        JxMacro.CST_UPDATE_RECHARGERETURN_RED,
        JxMacro.CST_UPDATE_TEAM_FORMATION,
        JxMacro.CST_UPDATE_TIRED,
        JxMacro.CST_UPDATE_TITLE,
        JxMacro.CST_UPDATE_VIP_LV,
        JxMacro.CST_UODATE_ACH_REWARD_INFO,
        JxMacro.E_DAY_TOTAL_REWARD,
        JxMacro.E_HATCH_COMPUTER_RED_POINT,
        JxMacro.E_Update_Drill_MountRedPoint,
        JxMacro.E_Update_Drill_RuleSkinRedPoint,
        JxMacro.PetBall_UpdateItem,
        JxMacro.SOCIAL_RED_POINT,
    ];

    private static bool _isDrawing;

    public static int Count { get; private set; }

    /// <summary>For a change that neither a message nor an announcement brings.</summary>
    public static void Note()
    {
        // What a view does while it draws would otherwise have all of them draw for ever.
        if (!_isDrawing)
            Count++;
    }

    public static void Note(ProtocolId message)
    {
        if (IsNews(message))
            Note();
    }

    public static bool IsNews(ProtocolId message) => !Polls.Contains(message);

    public static void Note(JxMacro announcement)
    {
        if (Announcements.Contains(announcement))
            Note();
    }

    /// <summary>Draws a view, which changes nothing by itself.</summary>
    internal static void Draw(Action draw)
    {
        bool isNested = _isDrawing;
        _isDrawing = true;
        try
        {
            draw();
        }
        finally
        {
            _isDrawing = isNested;
        }
    }
}
