namespace Fernreach.Client.Items.Mounts;

/// <summary>A bonus of a mount, ready to be shown.</summary>
public readonly record struct SMountAtt(int v_Type, string v_IconName, string v_Value, string v_AttName);

/// <summary>A line with one bonus of a mount.</summary>
public class MountAttrItem : Component
{
    private const int MovePower = 7;

    /// <summary>The icons of the six stats and of move power are numbered from 3.</summary>
    private const int IconOffset = 2;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_valueLabel = null!;

    [Bound]
    public Sprite m_icon = null!;

    public static SMountAtt F_GetAttribute(int attrType, bool isFixation, float value)
    {
        string amount = FormattableString.Invariant($"{value}{(isFixation ? "" : "%")}");
        if (attrType is < 1 or > MovePower)
            return new(0, "", amount, "");
        return new(
            attrType,
            $"icon_{attrType + IconOffset:d3}",
            amount,
            Localization.Get(attrType == MovePower ? "PERSON_12" : $"PERSON_{attrType}")
        );
    }

    public void ShowAttr(int attrType, bool isFixation, float value)
    {
        var bonus = F_GetAttribute(attrType, isFixation, value);
        m_valueLabel.Text = bonus.v_Value;
        if (bonus.v_Type != 0)
            (m_nameLabel.Text, m_icon.SpriteName) = (bonus.v_AttName, bonus.v_IconName);
    }
}

/// <summary>A creature slot that can be shaded.</summary>
[Unused]
public class MountCharacterSlot : JxUICharacterBaseSlot
{
    public Sprite? m_blackShade;

    public void SetBlckShade(bool isShown) => m_blackShade?.SetActive(isShown);
}

/// <summary>A material slot that ignores clicks.</summary>
public class MountItemSlot : JxUIBreakMatSlot
{
    protected override void ClickHandler() { }
}

/// <summary>A material of a mount, with how much is held and needed.</summary>
public class MountDebrisItem : Component
{
    [Bound]
    public HuntDetectItemSolt m_slot = null!;

    [Bound]
    public Label m_countLabel = null!;

    public void Init(int id)
    {
        if (id > 0)
            m_slot.ItemCreateById(id);
    }

    public void SetNumOfCur(int cur, int need) => m_countLabel.Text = $"{cur}/{need}";
}

/// <summary>A step of a mount's training.</summary>
public class MountNode : Component
{
    [Bound]
    public Sprite m_sprite = null!;

    [Bound]
    public Label m_label = null!;

    public void Show(bool dark, string text) =>
        (m_sprite.SpriteName, m_label.Text) = (dark ? "mount_node_dark" : "mount_node_light", text);
}

/// <summary>A condition of a mount, ticked when it is met.</summary>
public class MountTipItem : Component
{
    [Bound]
    public Label m_label = null!;

    [Bound]
    public SceneObject m_tick = null!;

    public void Init(string text, bool met)
    {
        m_label.Text = text;
        m_tick.SetActive(met);
    }
}
