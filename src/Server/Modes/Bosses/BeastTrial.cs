using System.Text.Json.Nodes;

namespace Fernreach.Server.Modes.Bosses;

public sealed class BeastTrialState() : SavedState("beast-trial")
{
    /// <summary>How many floors the player has ever climbed.</summary>
    public int Climbed { get; set; }
    public bool HasClimbedToday { get; set; }

    /// <summary>The floor that the client is fighting on, or 0.</summary>
    public int Open { get; set; }

    /// <summary>The day on which that battle began.</summary>
    public DateOnly OpenedOn { get; set; }

    protected internal override int Version => 2;

    /// <summary>There used to be a mark at what had outlasted its day.</summary>
    protected internal override void Upgrade(JsonObject saved, int version) => saved.Remove("IsOpenFromThePast");
}

/// <summary>A climb of floors with ten beasts each. One floor a day can be won; a lost one may be tried again at once.</summary>
public sealed class BeastTrial : Feature<BeastTrialState>
{
    /// <summary>In the enemy table; those of a floor follow each other.</summary>
    private const int FirstBeast = 171900101;
    private const int BeastsPerFloor = 10;
    private const int PrizeId = 300152001;
    private const int LevelsPerFloor = 4;
    private const int LevelBelowFirst = 4;

    /// <summary>Blessings 1 to 6 help the player, and 8 to 13 the beasts.</summary>
    private const int Blessings = 6;
    private const int FirstHardship = 8;

    [Handles(ProtocolId.E_DEVICE_ANIMAT_22010)]
    private DogzTrialStartBattleSC Start(DogzTrialStartBattleCS _)
    {
        Get<Levels>().RequireOpen(GameSystem.BeastTrial);
        Require(!State.HasClimbedToday, "The stones are asleep. They wake again tomorrow.");
        int floor = State.Climbed + 1;
        (State.Open, State.OpenedOn) = (floor, Get<Attendance>().Day);
        var trial = new DogzTrialStartBattleSC { floor = floor };
        trial.buffIds.AddRange([1 + floor % Blessings, FirstHardship + (floor + 2) % Blessings]);
        foreach (int beastId in Enumerable.Range(FirstBeast, BeastsPerFloor))
        {
            var beast = Get<WildBattles>().Roll(beastId);
            beast.level = Math.Min(LevelBelowFirst + LevelsPerFloor * floor, Tables.UserData.m_expInfoList.Count);
            trial.enemy.Add(beast);
        }
        return trial;
    }

    /// <summary>A report that is sent again finds no open floor, and brings nothing more.</summary>
    [Handles(ProtocolId.E_MYTHICAL_ANIMAL_BATTLE_RESULT_22011)]
    private DogzTrialInfoSC Report(DogzTrialEndBattleCS report)
    {
        var result = new DogzTrialInfoSC { historyMaxFloor = State.Climbed };
        if (State.Open == 0)
            return result;
        result.floor = State.Open;
        State.Open = 0;
        if (!report.isWin)
            return result;
        (result.historyMaxFloor, result.isGet) = (State.Climbed = result.floor, true);
        State.HasClimbedToday |= Get<Attendance>().IsOfToday(State.OpenedOn);
        Player.Raise(new ChallengeWon());
        result.items.AddRange(Get<Inventory>().GrantDrop(PrizeId));
        return result;
    }

    [Listens]
    private void Renew(NewDay _) => State.HasClimbedToday = false;
}
