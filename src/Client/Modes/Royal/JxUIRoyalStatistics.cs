/*
 * Fills a table with one row per finished player, in the order of the list it is given.
 * JxUIRoyalSettlement calls F_SetInfo through Instance, which opens the sheet and hands each row
 * its item and place. The rows are looked up once in OnCreate and reused, so a later call with
 * more players simply fills rows that were hidden before.
 */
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

    /// <param name="bestPlace">That of the first listed: whoever still fights is ahead of them.</param>
    public void F_SetInfo(List<PVPBattleResultItem> infos, int bestPlace)
    {
        SetVisible(true);
        // Goes through the rows and not the items: rows without an item get null, and items beyond
        // the fourth are not shown. With three items and a best place of 2 the rows read 2, 3 and
        // 4, while the last one is hidden.
        foreach (var (index, row) in m_AllItem.Index())
            row.Show(infos.ElementAtOrDefault(index), bestPlace + index);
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
        private readonly Sprite m_PlayerIcon = row.Child<Sprite>("Player/Player_Icon");
        private readonly Label m_Place = row.Child<Label>("Place"),
            m_PlayerName = row.Child<Label>("Player/Label_Name"),
            m_PlayerLevel = row.Child<Label>("Player/Label_Level"),
            m_KillLabel = row.Child<Label>("Sprite_kill/Label"),
            m_LifeLabel = row.Child<Label>("Sprite_Survival/Label"),
            m_IntegralLabel = row.Child<Label>("Sprite_Integral/Label");

        public void Show(PVPBattleResultItem? info, int place)
        {
            // A row without a player is only hidden and keeps its old texts, which is why it is
            // switched before the early return.
            row.SetActive(info is not null);
            if (info is null)
                return;
            // Marks the row of the player, set both ways because rows are reused.
            row.Child("Selected").SetActive(info.playerId == JxPlayer.sharedInstance.GetId());
            m_Place.Text = $"{place}";
            m_PlayerIcon.ShowPortrait(info.iconUrl);
            m_PlayerName.Text = info.name;
            m_PlayerLevel.Text = JxUIRoyalSettlement.StandingOf(info);
            m_KillLabel.Text = $"{info.killedNum}";
            m_LifeLabel.Text = $"{info.livingNum}";
            m_IntegralLabel.Text = $"{info.battleScore}";
        }
    }
}
