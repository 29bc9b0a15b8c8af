namespace Fernreach.Server.Economy.Wallet;

/// <summary>The player has reached a level; raised once for each.</summary>
public sealed record PlayerLevelled(int Level) : GameEvent;

/// <summary>The account level, and the functions that it opens.</summary>
public sealed class Levels : Feature
{
    private const int StarterLevel = 5;
    private const int FirstRouteLevel = 6;
    private const int WellStockedLevel = 50;

    private ProfileState Own => Get<Profile>().State;

    private List<JxLocalUserLvExpInfo> Ladder => Tables.UserData.m_expInfoList;

    /// <summary>A function without a row is open from the start.</summary>
    public int OpeningLevel(SystemType type) =>
        Tables.Personality.m_localSystemActiveInfoList.Find(row => row.m_systemType == (int)type)?.m_activeAccountLv
        ?? 0;

    public bool IsOpen(SystemType type) => Own.Level >= OpeningLevel(type);

    /// <summary>Refuses the request while a function is locked.</summary>
    public void RequireOpen(SystemType type) => Require(IsOpen(type), $"That opens at level {OpeningLevel(type)}.");

    public void RequireOpen(GameSystem system) => RequireOpen(system.Type());

    /// <summary>Grants the experience that is missing for a level.</summary>
    public void RaiseTo(int level) =>
        Get<Inventory>()
            .Grant(
                ItemId.E_PLAYER_EXP,
                Math.Max(0, Ladder.Take(level - 1).Skip(Own.Level - 1).Sum(row => row.m_exp) - Own.Exp)
            );

    [Listens]
    private void Gain(ItemGained gained)
    {
        if (gained.Item.m_id != (int)ItemId.E_PLAYER_EXP)
            return;
        Own.Exp += gained.Count;
        while (Own.Level < Ladder.Count && Own.Exp >= Ladder[Own.Level - 1].m_exp)
        {
            Own.Exp -= Ladder[Own.Level++ - 1].m_exp;
            AnnounceModules();
            Player.Raise(new PlayerLevelled(Own.Level));
        }
        if (Own.Level == Ladder.Count)
            Own.Exp = 0;
    }

    /// <summary>Creatures cannot outgrow their trainer, so the first one brings the trainer up to its level.</summary>
    [Listens]
    private void MatchStarter(CreatureObtained obtained)
    {
        if (Get<Roster>().All.Count == 1)
            RaiseTo(Math.Min(obtained.Card.level, StarterLevel));
    }

    private void AnnounceModules()
    {
        OpenModuleSC opened = new();
        opened.moduleId.AddRange(
            ModuleFlags.Read(new()).Keys.Where(type => OpeningLevel(type) == Own.Level).Select(type => (int)type)
        );
        if (opened.moduleId.Count > 0)
            Push(ProtocolId.E_OPEN_MODULE_MSG_6702, opened);
    }

    [AtLogin(LoginPhase.Catalogues)]
    private void SendModules() =>
        Push(ProtocolId.E_GET_MODULE_MSG_6701, ModuleFlags.Write(type => Own.Level >= OpeningLevel(type) ? 0 : 1));

    [Handles(ProtocolId.E_FUNCTION_OPEN_6703)]
    private void AcknowledgeOpening(CompleteModuleCS request) => RequireOpen((SystemType)request.moduleId);

    [Prepares(PreparedSave.FirstRoute, Phase = LoginPhase.Clock)]
    private void SetOut() => Own.Level = FirstRouteLevel;

    [Prepares(PreparedSave.WellStocked, Phase = LoginPhase.Clock)]
    private void GrowUp() => Own.Level = WellStockedLevel;
}
