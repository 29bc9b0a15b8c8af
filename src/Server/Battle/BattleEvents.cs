namespace Fernreach.Server.Battle;

/// <summary>A trainer's battle is about to start. A feature that limits it answers with a <see cref="Refusal"/>.</summary>
public sealed record StageStarting(JxLocalNpc Npc) : GameEvent
{
    /// <summary>Set by the mode that has checked this battle itself. Without it, a trainer who stands in no area is refused.</summary>
    public bool IsAdmitted { get; set; }

    /// <summary>What the battle costs, whichever way it ends.</summary>
    public List<ItemMsg> Cost { get; } = [Inventory.Stack(ItemId.E_ACTION_POWER, Npc.m_apCost)];

    /// <summary>Decides which bonuses the prize gets.</summary>
    public PrizeKind Prize { get; set; } = Npc.IsStage ? PrizeKind.Stage : PrizeKind.Other;
}

/// <summary>A battle has been won and its rewards have been paid.</summary>
/// <param name="Npc">The trainer; null in a wild battle.</param>
/// <param name="Defeated">The enemies that fainted, which leaves out a caught one.</param>
/// <param name="Team">The player's creatures that are still standing.</param>
/// <param name="IsOfToday">It takes one of the day's battles, where these are limited.</param>
public sealed record BattleWon(
    JxLocalNpc? Npc,
    int GrassId,
    List<Enemy> Defeated,
    List<Card> Team,
    int Stars,
    bool IsOfToday = true
) : GameEvent;

/// <summary>A battle of the arena, the tower, the grounds, the dungeon or against a daily boss has been won.</summary>
public sealed record ChallengeWon : GameEvent;

/// <summary>A battle has been lost or left.</summary>
/// <param name="WasFought">At least one turn was played.</param>
public sealed record BattleLost(JxLocalNpc? Npc, bool IsOfToday, bool WasFought) : GameEvent;

public sealed record CreatureCaught(Card Card, Enemy Wild, int BallId, int GrassId) : GameEvent;

public sealed record MegaEvolvedInBattle(Card Card) : GameEvent;
