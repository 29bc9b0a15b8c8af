/*
 * Draws one collection as a card, either open with its level and progress or locked with the terms
 * for opening it. SetHandBookItem may be called again at any time to show new data.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The card of one collection.</summary>
public sealed class HandBookItem : Component
{
    [Bound]
    private SceneObject m_LockObj = null!,
        m_DeblockingObj = null!;

    [Bound]
    private Label m_LockLabel = null!,
        m_HankName = null!,
        m_Level = null!,
        m_Progress = null!;

    [Bound]
    private Picture m_TexIcon = null!;

    [Bound]
    private Slider m_Slider = null!;

    private Collect m_Mode = new();

    public string LockReason => m_LockLabel.Text;

    public Collect GetHandBookInfo() => m_Mode;

    public void SetHandBookItem(Collect mode)
    {
        // Stored before the table is read, so GetHandBookInfo returns the new collection even if
        // it has no page and the drawing stays as it was.
        m_Mode = mode;
        if (CollectionViews.Table.GetAllHandBookInfo(mode.id) is not { } page)
            return;
        m_TexIcon.Texture = JxFileUtils.CreateTextureFromFile(page.illustrationPhotoName);
        m_TexIcon.Grey = !mode.unlock;
        m_HankName.Text = page.m_illustrationName;
        (m_DeblockingObj.IsActive, m_LockObj.IsActive) = (mode.unlock, !mode.unlock);
        (m_Level.Text, m_Progress.Text) = ($"Lv.{mode.level}", $"{Math.Min(mode.progress, 100)}%");
        // Progress is counted in hundredths: 45 sets the slider to 0.45.
        m_Slider.Value = mode.progress / 100f;
        // Written for open cards as well. LockReason reads this label, so it is valid only after
        // this step.
        m_LockLabel.Text =
            page.m_uclockVipLv < 1
                ? Localization.Format("NG_HandBookDeblocking", page.m_uclockLv)
                : Localization.Format("NG_VipHandBookDeblocking", page.m_uclockLv, page.m_uclockVipLv);
    }
}
