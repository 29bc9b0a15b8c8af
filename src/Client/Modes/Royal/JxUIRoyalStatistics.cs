namespace Fernreach.Client.Modes.Royal;

/// <summary>What decided the places of a plain free-for-all: knock-outs and creatures left standing.</summary>
public sealed class JxUIRoyalStatistics : Component
{
    private const int Rows = 4;

    private static JxUIRoyalStatistics? m_Instance;

    [Bound]
    private SceneObject m_sheet = null!;

    private CItemControl[] m_AllItem = [];

    public static JxUIRoyalStatistics? Instance => m_Instance.OrNull();

    public void F_SetInfo(List<PVPBattleResultItem> infos)
    {
        SetVisible(true);
        foreach (var (index, row) in m_AllItem.Index())
            row.Show(infos.ElementAtOrDefault(index));
    }

    public void OnClickClose() => SetVisible(false);

    public void SetVisible(bool visible) => m_sheet.SetActive(visible);

    protected override void OnCreate()
    {
        m_Instance = this;
        m_AllItem = [.. Enumerable.Range(0, Rows).Select(i => new CItemControl(m_sheet.Child($"Grid/Item_{i}")))];
    }

    private sealed class CItemControl(SceneObject row)
    {
        public void Show(PVPBattleResultItem? info)
        {
            row.SetActive(info is not null);
            if (info is null)
                return;
            row.Child("Selected").SetActive(info.playerId == JxPlayer.sharedInstance.GetId());
            row.Child<Sprite>("Player/Player_Icon").ShowPortrait(info.iconUrl);
            row.Child<Label>("Player/Label_Name").Text = info.name;
            row.Child<Label>("Player/Label_Level").Text = Localization.Format("LEVEL", info.level);
            row.Child<Label>("Sprite_kill/Label").Text = $"{info.killedNum}";
            row.Child<Label>("Sprite_Survival/Label").Text = $"{info.livingNum}";
            row.Child<Label>("Sprite_Integral/Label").Text = $"{info.battleScore}";
        }
    }
}
