namespace Fernreach.Client.Items.Runes;

/// <summary>Previews what feeding the marked runes to another would bring and cost, and asks for it.</summary>
public class UIStrengthenPanel : Component
{
    private const float EffectSeconds = 1;

    [Bound]
    public UIEndeavorItem m_icon = null!;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Label m_CurrentLevel = null!;

    [Bound]
    public Label m_NextLevel = null!;

    [Bound]
    public Label m_Exp = null!;

    [Bound]
    public Slider m_ExpProgress = null!;

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public SceneObject m_PropertyObj = null!;

    [Bound]
    public Label m_CostLabel = null!;

    /// <summary>Says that the marked runes bring more than the next level, which is all that the panel shows.</summary>
    [Bound]
    private Label m_furtherNote = null!;

    [Bound]
    public SceneObject m_EffectObj = null!;

    /// <summary>The way to the next level, which the highest lacks.</summary>
    [Bound]
    public SceneObject m_onward = null!;

    [Bound]
    public Grid m_levels = null!;

    /// <summary>Shown below the highest level.</summary>
    [Bound]
    public SceneObject m_IntensifyMaxClose = null!;

    /// <summary>Shown at the highest level.</summary>
    [Bound]
    public SceneObject m_IntensifyMaxOpen = null!;

    private readonly List<EndeavorItemMode> m_SelectList = [];
    private EndeavorItemMode m_Mode = new(null);

    /// <summary>The experience of all the levels that the rune has left behind.</summary>
    private int m_CurrentLevelExp;

    private int Exp => m_Mode.v_Rune?.runeExp ?? 0;

    public EndeavorItemMode F_GetMode() => m_Mode;

    public void F_SetMode(EndeavorItemMode mode)
    {
        m_Mode = mode;
        m_CurrentLevelExp = mode.v_LocalRune is { } kind ? EndeavorData.Table.TotalExp(kind, mode.v_Level, 0) : 0;
        ResetCost();
        m_icon.F_SetMode(mode, null);
        m_name.Text = JxItemDataMgr.GetItemNameByQuality(mode.v_LocalItem);
        m_CurrentLevel.Text = $"{mode.v_Level}";
        SetExp(Exp, mode.v_MaxExp);
        CreateProperty(mode);
    }

    /// <summary>Takes the richest materials first, and unmarks those that follow the one which reaches the last level.</summary>
    /// <returns>False if some were unmarked.</returns>
    public bool F_SetSelectItemList(List<EndeavorItemMode> pick)
    {
        m_SelectList.Clear();
        var (room, sum) = (m_Mode.v_TopExp - m_CurrentLevelExp - Exp, 0);
        foreach (var material in pick.OrderByDescending(ExpOf))
        {
            material.v_SelectStrength = sum < room;
            if (!material.v_SelectStrength)
                continue;
            m_SelectList.Add(material);
            sum += ExpOf(material);
        }
        SetExp(Exp + sum, m_Mode.v_MaxExp);
        ShowCost(m_SelectList.Sum(material => material.v_TrengtheningSys?.m_strengtheningCost));
        m_furtherNote.SetActive(PassesNextLevel(Exp + sum));
        return m_SelectList.Count == pick.Count;
    }

    public void ResetCost()
    {
        m_SelectList.Clear();
        ShowCost(0);
    }

    /// <summary>Plays the effect of a new level, and calls back halfway unless the window has closed.</summary>
    public void F_OpenEffect(Action callback)
    {
        m_EffectObj.SetActive(true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_STRENGTHEN);
        CallLater(callback, EffectSeconds / 2);
        CallLater(() => m_EffectObj.SetActive(false), EffectSeconds);
    }

    private static int ExpOf(EndeavorItemMode material) => material.v_TrengtheningSys?.m_strengtheningExp ?? 0;

    private void ShowCost(int? cost)
    {
        m_CostLabel.Text = $"{cost}";
        m_furtherNote.SetActive(false);
    }

    private bool PassesNextLevel(int exp) =>
        m_Mode.AtLevel(m_Mode.v_Level + 1) is { } next
        && m_Mode.AtLevel(next.m_runeLv + 1) != null
        && exp >= m_Mode.v_MaxExp + next.m_runeExp;

    private void SetExp(int current, int max)
    {
        m_Exp.Text = $"{current}/{max}";
        m_ExpProgress.Value = max > 0 ? Math.Min(1, (float)current / max) : 0;
    }

    private void CreateProperty(EndeavorItemMode mode)
    {
        var next = mode.AtLevel(mode.v_Level + 1);
        m_NextLevel.Text = $"{next?.m_runeLv ?? mode.v_Level}";
        m_furtherNote.Text = Localization.Format("RUNES_FURTHER", m_NextLevel.Text);
        m_onward.SetActive(next != null);
        m_levels.ArrangeLater();
        m_IntensifyMaxOpen.SetActive(next == null);
        m_IntensifyMaxClose.SetActive(next != null);
        m_ExpProgress.SetActive(next != null);
        UIPropertyItem.Compare(m_Grid, m_PropertyObj, mode.v_TrengtheningSys, next);
    }

    private void OnClickStrengthen()
    {
        StrengthenRuneCS request = new() { runeId = m_Mode.Id };
        request.useRuneIds.AddRange(m_SelectList.Select(material => material.Id));
        // Ticking a whole quality marks those as well.
        var question = m_SelectList.Exists(rune => rune.v_Level > 1) ? "RUNES_FEED_STRENGTHENED" : "Endeavor_Tips_0";
        if (m_SelectList.Count == 0)
            JxPopupWindow.ShowText("PLEASE_SELECT_CARD_3");
        else
            JxQueryWindow.Ask("RUNES_STRENGTHEN", Localization.Get(question), () =>
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EADEAVOR_STRONG_1704, request)
            );
    }
}
