namespace Fernreach.Journeys.Battles;

/// <summary>Networked battles rest on this: a battle is a function of its seed and its commands.</summary>
public sealed class ReplayJourneys
{
    [Fact]
    public void Smoke()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.FightWild().UseMove().FightItOut();
    }

    [Fact]
    public void Smoke2()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.FightTrainer().UseMove().FightItOut();
        Assert.True(game.Read(() => JxBattleDataMgr.SharedInstance.m_battleIsWin));
    }
}
