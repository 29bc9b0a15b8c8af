namespace Fernreach.Client.Battle.Control;

/// <summary>Launches a battle of any mode.</summary>
public partial class JxInstanceItem
{
    public static void GoTeamPVEBattle(DoubleZoneChallengeSC instance, JxLocalNpc? npcData) => Pending.Feature();

    public static void GoBattle(Info info) => Pending.Feature();

    public sealed class Info
    {
        public int m_id;
        public int m_type;
        public JxLocalLevelInfo? m_localLevelInfo;
    }
}
