namespace Fernreach.Client.Items.Runes;

/// <summary>Which form of the filter to show, its ticks of last time, and who hears the answer.</summary>
public class WP_UISelectPanelData : WindowPopupModeBase
{
    public Callback<RuneFilter>? onClickSelect;
    public List<bool> BtnSelect = [];

    /// <summary>The catalogue's form, which has more to tick.</summary>
    public bool v_isAcquireWay;

    public override string v_PrefabPath => "JxWindowStriveScreen";
}

/// <summary>Picks qualities, stars and stats to filter runes by.</summary>
public class UISelectPanel : WindowPopupBase
{
    /// <summary>From the green quality up.</summary>
    private static readonly string[] QualityKeys = ["GREEN", "BLUE", "PURPLE", "ORANGE", "RED"];

    [Bound]
    public SceneObject m_model1 = null!;

    [Bound]
    public SceneObject m_model2 = null!;

    private readonly List<FiltrateBtn> m_AllFiltrateBtn = [];
    private Callback<RuneFilter>? m_OnClickSelect;

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_UISelectPanelData)data;
        m_OnClickSelect = inputs.onClickSelect;
        m_model1.SetActive(!inputs.v_isAcquireWay);
        m_model2.SetActive(inputs.v_isAcquireWay);
        if (inputs.v_isAcquireWay)
            Init(m_model2, qualities: 5, stars: 5, stats: 6);
        else
            Init(m_model1, qualities: 3, stars: 4, stats: 0);
        F_SetBtnIsOpen(inputs.BtnSelect);
    }

    private void Init(SceneObject form, int qualities, int stars, int stats)
    {
        for (var n = qualities; n > 0; n--)
            Add($"QualityGrid/Quality_{n}").SetBtn(ItemQuality.E_WHITE + n, 0, Localization.Get(QualityKeys[n - 1]), 0);
        for (var n = stars; n > 0; n--)
            Add($"StarGrid/Star_{n}").SetBtn(ItemQuality.E_MAX, n, Localization.Format("FETTER_CONDITION_STAR", n), 0);
        for (var n = 1; n <= stats; n++)
            Add($"PropertyGrid/Property_{n}").SetBtn(ItemQuality.E_MAX, 0, Localization.Get($"PERSON_{n}"), n);

        FiltrateBtn Add(string path)
        {
            m_AllFiltrateBtn.Add(new(form.Child(path)));
            return m_AllFiltrateBtn[^1];
        }
    }

    private void F_SetBtnIsOpen(List<bool> ticks)
    {
        foreach (var (index, button) in m_AllFiltrateBtn.Index())
            button.SetBtnIsVisible(
                ticks.Count == m_AllFiltrateBtn.Count ? ticks[index] : button.GetQuality() == ItemQuality.E_GREEN
            );
    }

    private void OnClickConfirmBtn()
    {
        var ticked = m_AllFiltrateBtn.FindAll(button => button.GetBtnSelect());
        m_OnClickSelect?.Invoke(
            new(
                [.. ticked.Select(button => button.GetQuality()).Where(quality => quality != ItemQuality.E_MAX)],
                [.. ticked.Select(button => button.GetStar()).Where(star => star > 0)],
                [.. ticked.Select(button => button.GetProperty()).Where(stat => stat > 0)],
                m_AllFiltrateBtn.ConvertAll(button => button.GetBtnSelect())
            )
        );
        F_Close();
    }
}
