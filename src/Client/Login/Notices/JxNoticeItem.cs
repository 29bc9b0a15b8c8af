/*
 * Fits an advert's picture into its frame, shows the buttons for its kind and springs the item up.
 * Dismissing it asks JxNoticesWindow for the next one and destroys this one.
 */
namespace Fernreach.Client.Login.Notices;

/// <summary>One advert's picture. It springs up, and either button goes on to the next.</summary>
public sealed class JxNoticeItem : Component
{
    private const float StartScale = 0.2f;
    private const float Overshoot = 1.05f;
    private const float GrowthPerSecond = 8f;

    [Bound]
    private Picture m_noticeTexture = null!;

    [Bound]
    private SceneObject m_unEventState = null!;

    [Bound]
    private SceneObject m_eventState = null!;

    public void Show(Texture picture, int displayType)
    {
        var (size, room) = (new Vector2(picture.Width, picture.Height), m_noticeTexture.Size);
        // Shrinks to fit but doesn't enlarge, and keeps the proportions. A picture of 1000 by 500
        // in a room of 500 by 400 gets 0.5 and becomes 500 by 250.
        var fit = MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y));
        (m_noticeTexture.Texture, m_noticeTexture.Size) = (picture, size * fit);
        m_unEventState.SetActive(displayType == JxNoticesWindow.PlainNotice);
        m_eventState.SetActive(displayType != JxNoticesWindow.PlainNotice);
        Object.SetActive(true);
        StartRoutine(PopIn);
    }

    private IEnumerator PopIn()
    {
        // Grows from 0.2 to 1.05 in about a tenth of a second, in unscaled time.
        for (var scale = StartScale; scale < Overshoot; scale += GrowthPerSecond * Clock.UnscaledDelta)
        {
            Object.LocalScale = new(scale, scale, 1);
            yield return null;
        }
        for (var scale = Overshoot; scale >= 1; scale -= Clock.UnscaledDelta)
        {
            Object.LocalScale = new(scale, scale, 1);
            yield return null;
        }
        // The steps depend on the frame time and seldom land on 1, so the final size is set
        // outright.
        Object.LocalScale = Vector3.One;
    }

    private void Dismiss()
    {
        JxNoticesWindow.GetInstance()?.ShowNoticeItem();
        Object.Destroy();
    }
}
