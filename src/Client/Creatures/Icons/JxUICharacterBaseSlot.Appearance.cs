/*
 * Adjusts the look of an icon that has been filled. The frame belongs to the slot and is changed
 * through SetBG, while labels, stars, veil and portrait belong to the picture that CreateIconSet
 * makes. A setting made before the picture exists is lost, not kept for later, so fill the icon
 * first and adjust it afterwards. Filling it again also sets the frame anew, through
 * F_SetBG1ByCard.
 */
namespace Fernreach.Client.Creatures.Icons;

// Whatever reaches into the picture does nothing while the icon has none.
public partial class JxUICharacterBaseSlot
{
    private const string EmptyFrame = "slot_bg_empty";

    public void F_SetBG1ByCard(Card card)
    {
        // The plain background gives way to the graded frame. It can still be null here, as
        // OnCreate is what looks it up.
        bg?.Enabled = false;
        SetFrame(JxCharacterDataMgr.GetPveSlotByQualityBg(card));
    }

    /// <summary>An icon that is filled under a hidden parent has not looked for its frame yet.</summary>
    public void SetBG(string name) => (depthBg ??= Object.Find<Sprite>("BgSprite1"))?.SpriteName = name;

    /// <summary>
    /// SetBG changes only the sprite's name, so a frame switched off here stays off when it is
    /// given another one.
    /// </summary>
    [Unused]
    public void reMoveBg() => depthBg?.Enabled = false;

    [Unused]
    public void SetRareBg(int rare)
    {
        // A rarity that PetRare does not define leaves the frame unchanged.
        if (Enum.IsDefined((PetRare)rare))
            SetFrame(JxCharacterDataMgr.FrameGradeOf(rare));
    }

    [Unused]
    public void SetRankIcon(int rare) =>
        m_itemIconSetCS?.m_rankIcon.SpriteName = JxCharacterDataMgr.SharedInstance.GetPetRankName(rare);

    public void HideLvLabel(bool hide) => m_itemIconSetCS?.HideLevel(hide);

    public void HideNameLabel(bool hide) => m_itemIconSetCS?.m_nameLabel.SetActive(!hide);

    [Unused]
    public void HideImproveLv(bool hide) => m_itemIconSetCS?.m_imprSprite.SetActive(!hide);

    public void HideRankIcon(bool hide) => m_itemIconSetCS?.m_rankIcon.SetActive(!hide);

    [Unused]
    public void HideQualityLbl(bool hide) => m_itemIconSetCS?.m_lblQuality.SetActive(!hide);

    public void HideStars(bool hide)
    {
        m_itemIconSetCS?.m_starGridCS.SetActive(!hide);
        m_itemIconSetCS?.HideStars(hide);
    }

    public void HideStatusSprite() => m_itemIconSetCS?.HideStatusSprite();

    /// <summary>Leaves the bare portrait.</summary>
    [Unused]
    public void HideAll()
    {
        HideNameLabel(true);
        HideStars(true);
        HideLvLabel(true);
        HideStatusSprite();
        HideRankIcon(true);
        // The picture's parts are hidden above; the two backgrounds belong to the slot and are
        // switched off separately.
        bg.Enabled = false;
        reMoveBg();
    }

    public void SetLvLabelText(int lv) => m_itemIconSetCS?.SetLvLabel(lv);

    [Unused]
    public void UpdateLvLabelText() => SetLvLabelText(GetLv());

    public void SetStatusSprite(string? name) => m_itemIconSetCS?.SetStatusSprite(name);

    public void ShowHpBar(bool show) => m_itemIconSetCS?.ShowHpBar(show);

    [Unused]
    public void UpdateStatus()
    {
        // Needs both data and a picture: ShowEmpty, for one, removes the picture but keeps the
        // data.
        if (!IsEmpty())
            m_itemIconSetCS?.UpdateStatus();
    }

    public void GreyIconSet(bool grey) => GreyIconSet(GetItemSerId(), grey);

    /// <summary>Veils the picture if it shows this creature.</summary>
    public void GreyIconSet(long serId, bool grey)
    {
        // Shown is null for an empty icon and null equals no id, so the -1 from GetItemSerId veils
        // nothing.
        if (Shown?.GetSerId() == serId)
            m_itemIconSetCS?.m_maskSprite.Enabled = grey;
    }

    /// <summary>Takes the colour out of the portrait.</summary>
    public void GrayIcon(bool isGray) => m_itemIconSetCS?.GrayIcon(isGray);

    [Unused]
    public void SetTranslucent(float val)
    {
        // Reaches the sprites that exist now, frame included; a picture made later keeps its own
        // alpha.
        foreach (var sprite in Object.GetAllInChildren<Sprite>())
            sprite.Alpha = val;
    }

    /// <summary>
    /// The marker is separate from the picture, so an empty icon can be selected too.
    /// </summary>
    public void SetSelectState(bool isSelect) => SelectGo?.SetActive(isSelect);

    /// <summary>
    /// Grade 3 becomes "quality_bg_3"; F_SetNull passes 0 for a blanked icon.
    /// </summary>
    private void SetFrame(int grade) => SetBG($"quality_bg_{grade}");
}
