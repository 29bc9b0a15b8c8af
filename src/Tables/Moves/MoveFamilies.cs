using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Tables.Moves;

/// <summary>The kinds of move that the server's simulated players have to tell apart too.</summary>
public static class MoveFamilies
{
    /// <summary>The moves that cost their user its place in the battle.</summary>
    public static bool IsSacrifice(SkillId id) =>
        id is SelfDestruct or Explosion or PerishSong or Memento or HealingWish or LunarDance;

    /// <summary>The moves that leave a creature of the Leaf element alone.</summary>
    public static bool SparesLeaf(SkillId id) => id is PoisonPowder or SleepPowder or StunSpore or LeechSeed or Spore;

    /// <summary>The attacks that come to nothing unless the battle has made them ready, as by sleep or a hoard.</summary>
    public static bool NeedsAnOpening(SkillId id) =>
        id is SpitUp or DreamEater or Snore or FakeOut or FocusPunch or LastResort or Belch;
}
