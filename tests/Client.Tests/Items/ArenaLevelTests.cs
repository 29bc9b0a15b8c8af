/*
 * Checks how an arena score is turned into a level in the standard and the fair mode.
 */
namespace Fernreach.Client.Tests.Items;

public sealed class ArenaLevelTests
{
    /// <summary>
    /// The bands are 0-100, 100-200 and 200-300. Score 100 lies in two of them: standard picks 2,
    /// fair picks 1. Fair gives 0 for score 0, and scores above the last band stay at 3.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(100, 2, 1)]
    [InlineData(150, 2, 2)]
    [InlineData(200, 3, 3)]
    [InlineData(350, 3, 3)]
    public void A_boundary_belongs_to_the_upper_standard_level_and_the_lower_fair_one(int score, int standard, int fair)
    {
        JxPersonalityDataMgr store = new();
        foreach (int least in new[] { 0, 100, 200 })
        {
            JxLocalRealPvpDataInfo row = new() { m_minScore = least, m_maxScore = least + 100 };
            store.GetStandardArenaLvList().Add(row);
            store.GetFairArenaLvList().Add(row);
        }

        Assert.Equal((standard, fair), (store.GetStandLevelByScore(score), store.GetFairLevelByScore(score)));
    }
}
