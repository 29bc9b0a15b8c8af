/*
 * Shows one of three rankings, chosen by Kind. While the window is enabled, one routine polls the
 * server every five seconds and another rewrites the time left every second. Both kinds of reply
 * meet in Take, which redraws the ranks each time but accepts the texts and the reward tiers just
 * once, as m_firstGoGame records. Sums are in dollars or in crystals, as IsByPayments decides.
 */
namespace Fernreach.Client.Economy.Wheels;

/// <summary>The rankings by payments, in the realm or in all of them, and by crystals spent.</summary>
public class JxRechargeRankRun : JxUIWindow
{
    private const int OwnRealm = 1;
    private const int CrystalsSpent = 2;
    private const int AllRealms = 3;
    private const float PollSeconds = 5;
    private const string m_rechargeBgName = "recharge_rank_bg.png";
    private const string m_depleteBgName = "deplete_rank_bg.png";
    private const string m_allRechargeBgName = "recharge_allRank_bg";

    [Bound]
    public Label m_title = null!;

    [Bound]
    public Picture m_texture = null!;

    [Bound]
    public Label m_time = null!;

    [Bound]
    public Label m_servers = null!;

    [Bound]
    public Label m_description = null!;

    [Bound]
    public Grid m_ranking = null!;

    [Bound]
    public SceneObject m_ownRow = null!;

    [Bound]
    public SceneObject m_nobody = null!;

    [Bound]
    public Grid m_tiers = null!;

    private List<RechargeRankingItem> m_RankingItems = [];
    private List<RechargeRankingAwardItem> m_awards = [];
    /// <summary>
    /// Realm ids separated by commas, which ServerLine takes apart.
    /// </summary>
    private string m_serverIds = "";
    private string m_activityDesc = "";
    /// <summary>
    /// The player's own sum, sent apart from the ranking and so known without a place in it.
    /// </summary>
    private float m_usRecharge;
    /// <summary>
    /// In seconds on the real clock. Each reply sets it anew, and the time left is derived from it
    /// between replies.
    /// </summary>
    private float _endsAt;

    /// <summary>No ranking has arrived yet. Only the first brings the tiers and the texts.</summary>
    private bool m_firstGoGame = true;

    private static int Kind => JxUIDataMgr.Instance.m_rechargeRank;

    private static bool IsByPayments => Kind is OwnRealm or AllRealms;

    /// <summary>Milliseconds until the ranking ends.</summary>
    private long m_surplusTime => (long)((_endsAt - Clock.RealTime) * 1000);

    /// <summary>A number as words, in which "NUM_0" is the word for tens.</summary>
    public static string GetNumStr(int rewardLv)
    {
        // A single digit gives its own word. 10 gives the word for tens alone, 20 gives "NUM_2"
        // and tens, and 12 gives "NUM_1", tens and "NUM_2". The scheme is one for numbers of one
        // or two digits.
        string digits = $"{rewardLv}",
            tens = Localization.Get("NUM_0");
        string words = Localization.Get($"NUM_{digits[0]}");
        foreach (var (before, digit) in digits.Zip(digits.Skip(1)))
            words =
                digit != '0' ? words + tens + Localization.Get($"NUM_{digit}")
                : before == '1' ? tens
                : words + tens;
        return words;
    }

    protected override void OnEnable()
    {
        // Subscribed before the first routine starts, since that one sends its request at once.
        this.WhileEnabled.AddReplies(OnRechargeRankResp);
        StartRoutine(ElfCenterRuning);
        StartRoutine(ElfCenterRuning1);
    }

    protected override void OnStart() => SetLocalUIData();

    /// <summary>
    /// Levels count from 1; anything lower means that the place earns no reward.
    /// </summary>
    private static string TierName(int rewardLv) =>
        rewardLv < 1
            ? Localization.Get("ACTIVITY_NONE_REWARD")
            : Localization.Format("ACTIVITY_REWARD", GetNumStr(rewardLv));

    private static void Fill(SceneObject row, string place, string? name, float amount, int rewardLv)
    {
        // The cast drops the fraction, so 12.7 is shown as 12.
        string sum = (IsByPayments ? "$" : "") + Amounts.Grouped((long)amount);
        // The order of the array decides the columns: place, name, sum and tier go to Tip1 to
        // Tip4.
        foreach (var (column, text) in ((string?[])[place, name, sum, TierName(rewardLv)]).Index())
            row.Child<Label>($"Tip{column + 1}").Text = text;
    }

    private void OnClickCloseBtn() => JxUISystem.Instance.DelUI("JxRechargeRank");

    private void OnClickShopBtn() => JxUISystem.Instance.ShowUI("JxShop");

    private void SetLocalUIData()
    {
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);
        // The last arm takes AllRealms and any other value of Kind.
        var (title, picture) = Kind switch
        {
            OwnRealm => ("PATRONS_TITLE", m_rechargeBgName),
            CrystalsSpent => ("SPENDERS_TITLE", m_depleteBgName),
            _ => ("ALL_PATRONS_TITLE", m_allRechargeBgName),
        };
        (m_title.Text, m_texture.Texture) = (Localization.Get(title), JxFileUtils.CreateTextureFromFile(picture));
    }

    private IEnumerator ElfCenterRuning()
    {
        while (true)
        {
            // m_firstGoGame stays true until a ranking has arrived, so the texts and tiers are
            // requested again at each poll until then. The ranking by crystals has a message of
            // its own, without a body.
            if (IsByPayments)
                HttpMgr.HttpCmdRequest(
                    ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7150,
                    new RechargeRankingInfoCS
                    {
                        isAllServerCharge = Kind == AllRealms,
                        isSendItemAndDescribe = m_firstGoGame,
                    },
                    m_firstGoGame
                );
            else
                HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7153, null, m_firstGoGame);
            yield return Wait.Seconds(PollSeconds);
        }
    }

    private IEnumerator ElfCenterRuning1()
    {
        while (true)
        {
            SetTimeUI();
            yield return Wait.Seconds(1);
        }
    }

    private void SetTimeUI() => m_time.Text = Countdown.InDays("SEVEN_LEAVE_TIME_TIP", m_surplusTime / 1000);

    private void OnRechargeRankResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Both replies are reduced to the same three values. Without a ranking, a new
            // RechargeRankingInfo goes to Take instead of null.
            case ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7150 when msg.Accept(out RechargeRankingInfoSC paid):
                Take(paid.rankingInfo ?? new(), paid.myRecharge, paid.surplusTime);
                break;
            case ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7153 when msg.Accept(out ConsumeRankingInfoSC spent):
                Take(spent.rankingInfo ?? new(), spent.myConsume, spent.surplusTime);
                break;
        }
    }

    private void Take(RechargeRankingInfo info, float own, long millisecondsLeft)
    {
        // Keeps ranks from 1 to the number of items, one item for each, in order. Four items with
        // the ranks 3, 1, 1 and 7 leave 1 and 3.
        m_RankingItems =
        [
            .. info
                .items.Where(item => item.rank >= 1 && item.rank <= info.items.Count)
                .DistinctBy(item => item.rank)
                .OrderBy(item => item.rank),
        ];
        (m_usRecharge, _endsAt) = (own, Clock.RealTime + millisecondsLeft / 1000f);
        // Stands before the check below because the ranks are redrawn at every reply, the tiers
        // only at the first.
        SetWlanUI();
        if (!m_firstGoGame)
            return;
        (m_serverIds, m_activityDesc, m_awards, m_firstGoGame) = (
            info.serverIds ?? "",
            info.activityDesc ?? "",
            info.awards,
            false
        );
        // Shows the time at once instead of at the next tick of the routine.
        SetTimeUI();
        SetWlanUI1();
    }

    private void SetWlanUI()
    {
        // Rows are made anew for each reply, so the old ones have to go first or the ranking would
        // grow with every poll.
        m_ranking.Object.DestroyChildren();
        foreach (var item in m_RankingItems)
            Fill(
                JxUISystem.Instance.GetResourcesObj("JxRechargeRankSan1", m_ranking.Object)!,
                $"{item.rank}",
                item.name,
                item.recharge,
                item.rewardLv
            );
        m_ranking.Arrange();
        m_nobody.SetActive(m_RankingItems.Count == 0);
        var player = JxPlayer.sharedInstance;
        // Without a place in the list, the row shows a text for the rank, the sum from
        // m_usRecharge and level 0, which TierName turns into the text for no reward.
        var own = m_RankingItems.Find(item => item.playerId == player.GetId());
        Fill(
            m_ownRow,
            own == null ? Localization.Get("ACTIVITY_TITLE_512") : $"{own.rank}",
            player.GetName(),
            m_usRecharge,
            own?.rewardLv ?? 0
        );
    }

    /// <summary>
    /// Adds rows without clearing the grid, so it must run once, after Take has stored the texts
    /// and the tiers.
    /// </summary>
    private void SetWlanUI1()
    {
        m_servers.Text = ServerLine();
        m_description.Text = $"{Localization.Get("ACTIVITY_TITLE_311")}: {m_activityDesc}";
        foreach (var (ahead, tier) in m_awards.Index())
        {
            var row = JxUISystem.Instance.GetResourcesObj("JxRechargeRankSan2", m_tiers.Object)!;
            // The tiers come in order and the index starts at 0, so the first is called reward 1.
            row.Child<Label>("Tip1").Text = TierName(ahead + 1);
            row.Child<Label>("Rank").Text = TierRow.BandText(tier.uperRank, tier.lowerRank);
            row.Child<Label>("Recharge/value").Text = Localization.Format(
                IsByPayments ? "ACTIVITY_RECHARGE_NUM" : "ACTIVITY_CONSUME_NUM",
                tier.target
            );
            row.Child<Sprite>("Recharge/tag").SpriteName = IsByPayments ? "activity_money" : "common_icon_crystal";
            row.Child<Grid>("Pos").ShowRewards(tier.dropItem);
        }
        m_tiers.Arrange();
    }

    /// <summary>Names the realm, or the first and the last. A realm may be called by a number, a dash and a name.</summary>
    private string ServerLine()
    {
        // Matching goes by id as text, so a realm that the client does not list is left out.
        string[] ids = m_serverIds.Split(',');
        // "12-North" becomes the number "12" and the name " North", with its space. Sorting goes
        // by the numeric value, so 9 comes before 10, and a realm without a number comes last. The
        // default entry ensures that the first and last below exist even when no realm matches.
        var realms = JxUIDataMgr
            .Instance.m_ServerItem.Where(server => ids.Contains($"{server.srvId}"))
            .Select(server => (server.srvName ?? "").Split('-'))
            .Select(parts => (Number: parts[0], Name: parts.Length > 1 ? " " + parts[1] : ""))
            .OrderBy(realm => int.TryParse(realm.Number, out int number) ? number : int.MaxValue)
            .DefaultIfEmpty((Number: "0", Name: ""))
            .ToList();
        // The count of ids decides the form, not the count of realms found. With several ids and
        // one match, the first and the last are the same realm.
        return ids.Length == 1
            ? Localization.Format("ACTIVITY_TITLE_640", realms[0].Number, realms[0].Name)
            : Localization.Format(
                "ACTIVITY_TITLE_639",
                realms[0].Number,
                realms[0].Name,
                realms[^1].Number,
                realms[^1].Name
            );
    }
}
