namespace Fernreach.Client.Modes.Royal;

/// <summary>The hub's tile of a free-for-all, with the matches that are left today.</summary>
public abstract class RoyalTile(GameSystem system, ProtocolId standingId) : TriesTile(system, standingId)
{
    protected override int TriesIn(RspMsgCntx standing) => standing.Read<RoyalBattleSC>().remainingChallengeTimes;
}

/// <summary>The plain kind is entered at its herald in town.</summary>
public sealed class PlainRoyalTile() : RoyalTile(GameSystem.GrandMelee, ProtocolId.E_REAL_PVP_GET_ROYAL_INFO_1921)
{
    public static void SeekHerald() =>
        JxMainPlayerController.SharedInstance?.SeekNpc(JxNpcControllerBase.CST_ROYAL_PVP_NPC_ID, true);
}

public sealed class SdRoyalTile() : RoyalTile(GameSystem.LastStand, ProtocolId.E_REAL_PVP_GET_ROYAL_SD_INFO_1922)
{
    public static void OpenLobby() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_XZDD);
}
