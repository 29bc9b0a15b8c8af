/*
 * Lays a coloured sprite over the screen and changes its alpha over a given time. Create activates
 * the lasting window and FadeStart sets colour and starting alpha, then starts the tween, whose
 * end switches the window off.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>A white or black veil over the screen, for scripted camera moves.</summary>
public class JxFadeInOutWindow : LastingDialog<JxFadeInOutWindow>
{
    private const float DefaultAlpha = 0.5f;
    private const float DefaultSeconds = 0.5f;

    [Bound]
    public Sprite m_bgSprite = null!;

    public enum ColorType
    {
        E_WHITE,
        E_BLACK,
    }

    public static void Create(ColorType colorType, float fromAlpha, float toAlpha, float duration) =>
        Activate("FadeInOut_UI_Root").FadeStart(colorType, fromAlpha, toAlpha, duration);

    [Unused]
    public static void CreateDefaultFadeIn(ColorType colorType) => Create(colorType, 0, DefaultAlpha, DefaultSeconds);

    public static void CreateDefaultFadeOut(ColorType colorType) => Create(colorType, DefaultAlpha, 0, DefaultSeconds);

    private void FadeStart(ColorType colorType, float fromAlpha, float toAlpha, float duration)
    {
        m_bgSprite.Color = (colorType == ColorType.E_WHITE ? Color.White : Color.Black).WithAlpha(fromAlpha);
        // The end is handled alike in both directions: a fade in from 0 to 0.5 also finishes with
        // the window switched off.
        m_bgSprite.TweenAlpha(toAlpha, duration).Finished = FadeFin;
    }

    private void FadeFin() => Object.SetActive(false);
}
