namespace Fernreach.Client.Battle.Staging;

/// <summary>
/// What an opponent of rank says on the field when the battle has been decided, before the result is shown. Everybody else speaks
/// when the player is back on the map.
/// </summary>
public static class ClosingLines
{
    /// <summary>In the text table, followed by the opponent's id, or by their model for all who wear it. Each line of the text is a page.</summary>
    private const string Won = "CLOSING_WON_",
        Lost = "CLOSING_LOST_";

    /// <summary>Waits until the player has read them, with the battle's displays out of the way. It takes no time when there are none.</summary>
    public static IEnumerator Speak(SceneObject battle, bool playerWon)
    {
        if (LinesOf(JxBattleDataMgr.SharedInstance.GetCurrNpcInfo(), playerWon) is not { Count: > 0 } lines)
            yield break;
        var speaker = ResourceMgr.CreateUiPrefab<JxBattleNpcIllustration>("NpcIllustration_UI_Root", battle);
        speaker.DoBattleEndDialog(lines);
        Messenger.Broadcast(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, false);
        yield return Wait.Until(speaker.IsDialogEnd);
        Messenger.Broadcast(JxMacro.CST_BATTLE_ACTIVE_UI_CAMERA, true);
        speaker.Object.Destroy();
    }

    private static List<JxLocalStoryChatInfo> LinesOf(JxLocalNpc? npc, bool playerWon)
    {
        if (npc is null)
            return [];
        string key = playerWon ? Won : Lost;
        key += Localization.Has($"{key}{npc.m_id}") ? $"{npc.m_id}" : npc.m_NpcResName;
        return !Localization.Has(key)
            ? []
            :
            [
                .. Localization
                    .Get(key)
                    .Split('\n')
                    .Select(line => new JxLocalStoryChatInfo { m_StoryChatName = npc.m_name, m_ChatContent = line }),
            ];
    }
}
