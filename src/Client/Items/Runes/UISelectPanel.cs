/*
 * A pop-up that filters runes by ticked buttons, in a short form or the catalogue's longer one.
 * SetData picks the form, builds its buttons through Init and then restores the ticks, which needs
 * the buttons in place. Confirming turns the ticks into lists of qualities, stars and, for the
 * catalogue, stats, and hands them over along with the raw button states. The caller can pass
 * those states back as BtnSelect to reopen the form as it was.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>Which form of the filter to show, its ticks of last time, and who hears the answer.</summary>
public class WP_UISelectPanelData : WindowPopupModeBase
{
    /// <summary>Hears the qualities, the stars and the state of every button.</summary>
    public Callback<List<ItemQuality>, List<int>, List<bool>>? onClickSelect;

    /// <summary>For the catalogue's form: also hears the stats, after the stars.</summary>
    public Callback<List<ItemQuality>, List<int>, List<int>, List<bool>>? onClickSelect2;
    /// <summary>
    /// In the order in which Init adds the buttons. A list of any other length is ignored in favour
    /// of the opening ticks.
    /// </summary>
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

    /// <summary>
    /// The order of adding is the order of the saved ticks: qualities from the highest down, stars
    /// from the highest down, then stats upwards. Changing it would put old ticks on the wrong
    /// buttons.
    /// </summary>
    private readonly List<FiltrateBtn> m_AllFiltrateBtn = [];
    private Callback<List<ItemQuality>, List<int>, List<bool>>? m_OnClickSelect;
    private Callback<List<ItemQuality>, List<int>, List<int>, List<bool>>? m_OnClickSelect2;
    private bool m_isAcquireWay;

    private List<bool> m_BtnSelect => m_AllFiltrateBtn.ConvertAll(button => button.GetBtnSelect());
    private IEnumerable<FiltrateBtn> Ticked => m_AllFiltrateBtn.Where(button => button.GetBtnSelect());

    /// <summary>The form opens with the lowest quality ticked, which no rune of more stars has: whoever picks stars means those.</summary>
    private List<ItemQuality> m_enQuality
    {
        get
        {
            var ticked = Ticked
                .Select(button => button.GetQuality())
                .Where(quality => quality != ItemQuality.E_MAX)
                .ToList();
            // With only green and the third star ticked the answer is no quality and [3]; with
            // green and blue ticked both qualities stay.
            return m_Star.Count > 0 && ticked is [ItemQuality.E_GREEN] ? [] : ticked;
        }
    }

    /// <summary>
    /// Buttons for a quality or a stat carry star 0, and those for a quality or a star carry stat
    /// 0, so the test for more than 0 leaves just the matching kind.
    /// </summary>
    private List<int> m_Star => [.. Ticked.Select(button => button.GetStar()).Where(star => star > 0)];
    private List<int> m_Property => [.. Ticked.Select(button => button.GetProperty()).Where(stat => stat > 0)];

    public void F_SetMode(Callback<List<ItemQuality>, List<int>, List<bool>>? onClickSelect) =>
        m_OnClickSelect = onClickSelect;

    public void F_SetMode(Callback<List<ItemQuality>, List<int>, List<int>, List<bool>>? onClickSelect) =>
        m_OnClickSelect2 = onClickSelect;

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_UISelectPanelData)data;
        m_isAcquireWay = inputs.v_isAcquireWay;
        F_SetMode(inputs.onClickSelect);
        F_SetMode(inputs.onClickSelect2);
        m_model1.SetActive(!m_isAcquireWay);
        m_model2.SetActive(m_isAcquireWay);
        if (m_isAcquireWay)
            Init(m_model2, qualities: 5, stars: 5, stats: 6);
        else
            Init(m_model1, qualities: 3, stars: 4, stats: 0);
        F_SetBtnIsOpen(inputs.BtnSelect);
    }

    /// <summary>
    /// Each button holds one real value and neutral ones for the other two kinds: E_MAX for
    /// quality, 0 for star and stat. For n = 3 the quality button gets E_WHITE + 3 and the key at
    /// index 2, PURPLE. The short form makes 3 + 4 = 7 buttons, the catalogue's 5 + 5 + 6 = 16.
    /// </summary>
    private void Init(SceneObject form, int qualities, int stars, int stats)
    {
        for (var n = qualities; n > 0; n--)
            Add($"QualityGrid/Quality_{n}").SetBtn(ItemQuality.E_WHITE + n, 0, Localization.Get(QualityKeys[n - 1]), 0);
        for (var n = stars; n > 0; n--)
            Add($"StarGrid/Star_{n}")
                .SetBtn(
                    ItemQuality.E_MAX,
                    n,
                    Localization.Format(n == 1 ? "RUNES_ONE_STAR" : "FETTER_CONDITION_STAR", n),
                    0
                );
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
        // Ticks saved from the other form differ in count, 16 against 7, so they fall back to
        // green alone, as does an empty list.
        foreach (var (index, button) in m_AllFiltrateBtn.Index())
            button.SetBtnIsVisible(
                ticks.Count == m_AllFiltrateBtn.Count ? ticks[index] : button.GetQuality() == ItemQuality.E_GREEN
            );
    }

    private void OnClickConfirmBtn()
    {
        if (m_isAcquireWay)
            m_OnClickSelect2?.Invoke(m_enQuality, m_Star, m_Property, m_BtnSelect);
        else
            m_OnClickSelect?.Invoke(m_enQuality, m_Star, m_BtnSelect);
        F_Close();
    }

    private void OnClickCanceBtn() => F_Close();
}
