/*
 * Checks how Wildlife.WeightOf combines the hour with the weather, using a profile built by hand
 * and no server.
 */
namespace Fernreach.Server.Tests.Encounters;

public sealed class WildlifeTests
{
    [Theory]
    [InlineData(5, Skies.Clear, 0)]
    [InlineData(6, Skies.Clear, 40)]
    [InlineData(18, Skies.Fog, 40)]
    [InlineData(19, Skies.Clear, 0)]
    [InlineData(12, Skies.Rain, 65)]
    [InlineData(23, Skies.Rain, 0)]
    public void Odds_follow_the_hour_and_the_weather(int hour, int weather, int expected)
    {
        // Rain at 12 gives 40 + 25 = 65, but rain at 23 gives 0: the addition does not open the
        // night.
        var profile = new JxLocalWeatherAppearWeight
        {
            m_dayWeight = 40,
            m_weatherType = Skies.Rain,
            m_weatherWeightAddition = 25,
        };
        Assert.Equal(expected, Wildlife.WeightOf(profile, hour, weather));
    }
}
