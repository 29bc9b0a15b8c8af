namespace Fernreach.Client.Items.Titles;

/// <summary>Describes the chosen title and how long it lasts.</summary>
public class JxTitleDesc : Component
{
    [Bound]
    public Label Desc = null!;

    [Bound]
    public Label TimeShow = null!;

    [Bound]
    public SceneObject UseBtn = null!;

    [Bound]
    public SceneObject DischargeBtn = null!;

    /// <summary>Days and started hours.</summary>
    public static string Calculate(long seconds)
    {
        var (days, rest) = Math.DivRem(seconds, TimeSpan.SecondsPerDay);
        long hours = (rest + TimeSpan.SecondsPerHour - 1) / TimeSpan.SecondsPerHour;
        string dayText = days > 0 || rest == 0 ? days + Localization.Get("FUNCOLLECT_TITLE_DAY") : "";
        return rest == 0 ? dayText : $"{dayText} {hours}{Localization.Get("FUNCOLLECT_TITLE_HOUR")}".TrimStart();
    }

    private int _titleId;

    protected override void OnCreate()
    {
        UseBtn.OnClick(() => Wear(_titleId));
        DischargeBtn.OnClick(() => Wear(0));
    }

    protected override void OnEnable() =>
        this.WhileEnabled.Add<JxTitleInfo, TitleInfo?, bool>(JxMacro.CST_CHARCTER_TITLE_ITEM, Init);

    private static void Wear(int titleId) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_TITLE_CHOOSETITLE,
            new ChooseTitleIdCS { titleId = titleId }
        );

    private void Init(JxTitleInfo row, TitleInfo? record, bool isWorn)
    {
        _titleId = row.m_titleID;
        Desc.Text = row.m_tieltDescribe;
        TimeShow.Text =
            row.m_titlePrescription < 1
                ? Localization.Get("FUNCOLLECT_TITLE_NEVER")
                : row.m_titlePrescription + Localization.Get("FUNCOLLECT_TITLE_DAY");
        if (record?.titleTimeLimit > 0)
            TimeShow.Text += $" ({Localization.Get("FUNCOLLECT_TITLE_LEAST")} {Calculate(record.titleTimeLimit)})";
        bool isChoosable = row.m_titleType != (int)TitleTypeBtns.TITLE_TYPE_SYSTEM;
        UseBtn.SetActive(isChoosable && !isWorn);
        UseBtn.Get<Button>()?.Interactable = record != null;
        DischargeBtn.SetActive(isChoosable && isWorn);
    }
}
