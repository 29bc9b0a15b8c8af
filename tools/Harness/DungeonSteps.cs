using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Harness;

/// <summary>Steps for the dungeon and its parties.</summary>
public static class DungeonSteps
{
    public const int Doorkeeper = 110400580,
        WestWarden = 110400581,
        EastWarden = 110400582,
        Lamplighter = 110400583;

    /// <summary>The woods with the dungeon's door.</summary>
    public const int Lanternwood = 110700002;

    private const float LoadingPatience = 40;

    /// <summary>Goes from the world through the hub to the dungeon's window.</summary>
    public static Game OpenDungeon(this Game game) =>
        game.OnFoot().Click("Adventure").ClickTile("Duo Dungeon").WaitFor("Wardens up to");

    public static Game EnterAlone(this Game game) => game.OpenDungeon().Click("Go alone").InDungeon();

    public static Game InDungeon(this Game game) =>
        game.WaitUntil(() => game.CanClick("DupHud/Adjust"), "the dungeon", LoadingPatience);

    public static Game InTown(this Game game) =>
        game.WaitUntil(() => game.CanClick("Adventure"), "the town", LoadingPatience);

    public static Game FormParty(this Game game) =>
        game.OpenDungeon().Click("Form a party").Click("CreateTeam/Confirm").WaitFor("This place is free.");

    public static Game ApplyToParty(this Game game) =>
        game.OpenDungeon().Click("Find a party").Click("party0/Apply").WaitFor("Waiting for the leader");

    /// <summary>Leaves both in the party's window.</summary>
    public static Game TakeOn(this Game captain, Game mate)
    {
        captain.FormParty();
        mate.ApplyToParty();
        captain.Click("Free/Applicants").Click("Accept").WaitFor("Remove");
        mate.WaitFor("I'm ready");
        return captain;
    }

    public static Game SetOutWith(this Game captain, Game mate)
    {
        mate.Click("I'm ready");
        captain.WaitFor(() => JxTeamDataMgr.Instance.IsMateReady).Click("TeamInfoPanel/Adventure").InDungeon();
        mate.InDungeon().WaitFor(() => JxMainPlayerController.SharedInstance!.GetCurCaptain != null);
        return captain;
    }

    /// <summary>Brings the player to the woods in which the dungeon's door stands.</summary>
    public static Game NearGate(this Game game) =>
        game.Run(() => JxSceneDataMgr.TransmitToTargetForSceneId(Lanternwood))
            .WaitFor(() => JxSceneDataMgr.currentSceneId == Lanternwood)
            .InTown()
            .OnFoot();

    /// <summary>Walks up to the dungeon's door, from a few steps away, and into it.</summary>
    public static Game WalkIntoGate(this Game game) =>
        game.OnFoot().PlaceAt(game.Read(GatePlace) + new Vector3(0, 0, -5)).WalkTo(game.Read(GatePlace));

    /// <summary>Forms a pair that walks as one, and leads it into the dungeon's door.</summary>
    public static Game AtGateWith(this Game captain, Game mate)
    {
        captain.TakeOn(mate).SetOutWith(mate).Click("DupHud/Leave").Click("Leave now").InTown();
        mate.InTown();
        captain.NearGate();
        mate.WaitFor(() => JxSceneDataMgr.currentSceneId == Lanternwood).InTown();
        captain.WalkIntoGate().WaitFor("DupEntSeleWin/Enter");
        mate.WaitFor("DupEntSeleWin/Enter");
        return captain;
    }

    /// <summary>Walks to a foe by the map, and hears them out.</summary>
    public static Game Challenge(this Game game, int npcId)
    {
        var name = game.Read(() => JxSceneDataMgr.SharedInstance.GetNpcInfo(npcId)!.m_name);
        return game.Click("MiniMap/Frame").Click(name).InTalk().HearOut();
    }

    /// <summary>Gives the player a dungeon team of new creatures.</summary>
    public static void Field(Player player, int level, params int[] species) =>
        player
            .Get<Formations>()
            .Set(TeamType.E_TYPE_TEAM_PVE, [.. species.Select(id => player.Get<Roster>().Grant(id, level).id)]);

    private static Vector3 GatePlace() =>
        JxSceneMgr.FindPortal(JxSceneMgr.Instance!.GetTransmitName(DungeonRules.AreaId))!.Position;

    public static Game AtDungeonCommand(this Game game) =>
        game.WaitFor(() => JxTeamPveMgr.Instance is { IsChoosing: true }, BattleSteps.TurnPatience);

    /// <summary>Lets the countdown choose for everybody, without waiting for it, until all see the result.</summary>
    public static Game FightInDungeon(this Game game, params Game[] partners)
    {
        Game[] all = [game, .. partners];
        return game.WaitUntil(
            () => Array.ConvertAll(all, each => each.Read(Hurry)).All(isOver => isOver),
            "the fight's result",
            10 * BattleSteps.TurnPatience
        );

        static bool Hurry()
        {
            if (JxTeamPveMgr.Instance is { IsChoosing: true } or { IsReplacing: true })
                Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT);
            return JxTeamPveMgr.Instance is { IsOver: true } && Scene.Find<JxBattleResultPvePanel>() != null;
        }
    }

    /// <summary>Counts foes as beaten on the server, and loads the run anew.</summary>
    public static Game HavingBeaten(this Game game, params int[] npcIds) =>
        game.Edit(player => player.Get<DungeonRuns>().Current.Beaten.AddRange(npcIds))
            .Run(() => HttpMgr.HttpCmdWaitingRequest(E_DUP_REQ_DATA_251065, new DoubleZoneEnterInfoCS()))
            .Pass(0.5f);

    /// <summary>Walks up to the chest that a foe has left, and opens it.</summary>
    public static Game OpenChest(this Game game, int npcId) =>
        game.OnFoot()
            .WalkTo(game.Read(() => Scene.Find($"/{npcId}")!.Position), within: 1)
            .Click("Interactive/Texture")
            .WaitFor(() => Scene.Find($"/{npcId}") == null)
            .OnFoot();
}
