/*
 * Checks how JxSendInfo.Outlook turns power and skills into the chance and duration of a mission,
 * using one small table built in the test.
 */
using Fernreach.Tables.Quests;

namespace Fernreach.Tables.Tests.Quests;

public class DispatchOutlookTests
{
    /// <summary>
    /// The chances agree with power / (500 × 2): 400 gives 0.4, and skill 1 adds 25% once although
    /// it is listed twice. Power 5 gives 0.005, expected as 0.01; skill 2 cuts 120 minutes by 25%
    /// to 90, and skill 3, which is not required, adds nothing.
    /// </summary>
    [Theory]
    [InlineData(1000, new int[0], 1f, 120)]
    [InlineData(400, new[] { 1, 1 }, 0.65f, 120)]
    [InlineData(5, new[] { 2, 3 }, 0.01f, 90)]
    [InlineData(0, new int[0], 0f, 120)]
    public void Power_and_met_requirements_decide_chance_and_time(int power, int[] skills, float chance, int minutes)
    {
        var mission = new JxSendData
        {
            m_recommendPower = 500,
            m_endTime = 120,
            m_requirementId1 = 1,
            m_requirementId2 = 2,
        };
        var table = new JxSendInfo
        {
            m_SendForceList =
            {
                new() { m_playerLv = 7, m_recommendForce = 2 },
            },
        };
        foreach (var (id, effect) in new[] { (1, 1), (2, 2), (3, 1) })
            table.m_SendSkill.Add(
                new()
                {
                    m_sendSkill = id,
                    m_effectType = effect,
                    m_effectParameter = 25,
                }
            );

        Assert.Equal(new(chance, minutes, 0), table.Outlook(mission, 7, power, skills));
    }
}
