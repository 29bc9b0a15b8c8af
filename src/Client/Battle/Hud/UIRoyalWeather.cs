/*
 * Shows the current weather and its remaining rounds, reached through a static instance that
 * OnCreate sets. The badge starts hidden until F_SetWeather fills it.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The weather badge of battles among more than two players.</summary>
public class UIRoyalWeather : Component
{
    private static UIRoyalWeather? m_Instance;

    [Bound]
    public Sprite m_weatherSprite = null!;

    [Bound]
    public Label m_Label = null!;

    /// <summary>
    /// Null until OnCreate has run, so callers must check it.
    /// </summary>
    public static UIRoyalWeather? v_Instance => m_Instance.OrNull();

    public void F_SetVisible(bool isVisible) => Object.SetActive(isVisible);

    public void F_SetWeather(BattleWeatherType currWeather, int duration)
    {
        m_weatherSprite.SpriteName = $"weather_{(int)currWeather}";
        // A duration of 5 shows "5"; only INFINIT_ROUND becomes the infinity sign.
        m_Label.Text = duration == WeatherMgr.INFINIT_ROUND ? "∞" : $"{duration}";
        F_SetVisible(true);
    }

    protected override void OnCreate()
    {
        m_Instance = this;
        F_SetVisible(false);
    }
}
