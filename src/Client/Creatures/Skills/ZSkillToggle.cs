namespace Fernreach.Client.Creatures.Skills;

/// <summary>One of the perks that a grade of a special move offers.</summary>
public class ZSkillToggle : Component
{
    [Bound]
    public Label m_ablityDes = null!;

    public Toggle UiToggle => Require<Toggle>();
    public bool IsToggleActive => UiToggle.Value;
    public int GetBuffId { get; private set; }

    public void Show(int buffId)
    {
        GetBuffId = buffId;
        if (JxSkillDataMgr.SharedInstance.GetBuffInfo(buffId) is { } buff)
            m_ablityDes.Text = buff.m_shortDes;
    }

    public void AddActiveText() => m_ablityDes.Text += $" {Localization.Get("ACTIVITY_TITLE_594")}";
}
