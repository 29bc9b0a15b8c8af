/*
 * Draws the luck wheel and turns it to the prize that the server has sent. Init calls SetUIData
 * for the fixed parts; each accepted information reply then runs SetWebUIData, which rebuilds the
 * disk only when m_FirstGetData is set. A spin reply sets m_WhitchOne and calls GotoWheel, whose
 * tween ends in DesTween and so in ShowTeXiao. The two lists share one grid, which SetChatUI
 * empties and refills.
 */
namespace Fernreach.Client.Economy.Wheels;

// The wheel, its spin, the lists and the ticker.
public partial class JxluckWheelMgr
{
    private const int Turns = 4;
    private const float SpinSeconds = 6;
    private const int ShortTickerLines = 6;
    private const int LongTickerLines = 26;

    /// <summary>
    /// One entry for each supported number of prizes. The last value must stay below half a sector,
    /// or the wheel could stop in a neighbouring slot: 18 of 22.5 degrees for 8 prizes, 13 of 18
    /// for 10, and 10 of 15 for 12.
    /// </summary>
    private static readonly Layout[] Layouts =
    [
        new(8, "Type1", "luckWheel_Bg02.png", 0.8f, 18),
        new(10, "Type2", "luckWheel_Bg03.png", 0.7f, 13),
        new(12, "Type3", "luckWheel_Bg04.png", 0.6f, 10),
    ];
    /// <summary>
    /// Paired by position with JxluckWheel.m_Texture. The second is only the starting face, which
    /// BuildWheel replaces with that of the layout.
    /// </summary>
    private static readonly string[] Pictures = ["luckWheel_Bg01.png", "luckWheel_Bg02.png", "luckWheel_Bg05.png"];
    private static readonly string[] Medals = ["026", "027", "028"];

    /// <summary>
    /// Selects the layout through Shown, so it must be set before BuildWheel or GotoWheel runs.
    /// </summary>
    private int m_ItemNum;

    /// <summary>How far beside the middle of its slot the running spin stops, in degrees.</summary>
    private float m_RotoMove;
    private RotationTween? mNowTween;

    /// <summary>Null for a number of prizes that has no wheel.</summary>
    private Layout? Shown => Array.Find(Layouts, layout => layout.Prizes == m_ItemNum);

    public void SetWebUIData2()
    {
        if (m_JxluckWheelMgr == null)
            return;
        // The last message comes first. Enumerable.Reverse leaves the shared list in its order,
        // where the list's own Reverse would turn it round in place.
        var lines = Enumerable.Reverse(Hub.m_WheelMesg);
        View.m_shortTicker.Text =
            Hub.m_WheelMesg.Count == 0
                ? Localization.Get("WHEEL_NO_WINNERS")
                : string.Join('\n', lines.Take(ShortTickerLines));
        View.m_longTicker.Text = string.Join('\n', lines.Take(LongTickerLines));
    }

    /// <summary>Shows the result of the running spin, once.</summary>
    public void ShowTeXiao()
    {
        if (!m_texiaoGo)
            return;
        // Cleared first, so that a second call for the same spin returns above and shows the prize
        // only once.
        m_texiaoGo = false;
        m_JxluckWheelRun?.HideGain(0);
        // A prize that was found in no slot has number 0 and gets no glow, but its gain is still
        // shown below.
        if (Shown is { } layout && m_WhitchOne > 0)
        {
            var glow = Slot(layout, m_WhitchOne).Child("TeXiao");
            glow.DestroyChildren();
            JxEffectProperty.CreateUiEffect(glow, "Effects/Common/3100015");
        }
        View.m_highlight.SetActive(true);
        View.m_lights.SetActive(false);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_lUCKWHEEL_Get);
        if (Hub.m_TurntableSC.itemMsg is { itemCount: > 0 } prize)
            JxComeResourceWindow.ShowGain(prize.itemId, prize.itemCount);
        JxluckWheelRun.UpdataMyMesgUI();
    }

    /// <summary>
    /// Does nothing while no window is open, unlike the methods that go through View.
    /// </summary>
    public void ShowTeXiao2() => m_JxluckWheelMgr?.m_highlight.SetActive(false);

    /// <summary>
    /// Slots are numbered from 1, so callers that count from 0 add one.
    /// </summary>
    private SceneObject Slot(Layout layout, int number) => View.m_disk.Child($"{layout.Name}/ItemPos{number}");

    private void SetUIData()
    {
        (m_bPause, m_texiaoGo, m_rewardCards) = (false, false, []);
        View.m_CloseButton.OnClick(OnClickCloseButton);
        View.m_goButton.OnClick(OnClickGoButton);
        View.m_rankedPanel.Child("ChatBtn").OnClick(OnClickChatButton);
        View.m_rankedPanel.Child("Reward").OnClick(OnClickRewardButton);
        foreach (var (picture, file) in View.m_Texture.Zip(Pictures))
            picture.Texture = JxFileUtils.CreateTextureFromFile(file);
        foreach (var socket in View.m_lights.Children)
            JxEffectProperty.CreateUiEffect(socket.Child("texiao"), "Effects/UI/RB_Eff_UI_turntable03");
    }

    private void SetWebUIData()
    {
        (m_ItemNum, m_StartWheel) = (Info.itemAwardList.Count, true);
        // True for the first information after opening and again when overTime changes. Other
        // replies only refresh the panels, the cost, the place and the spins left.
        if (m_FirstGetData)
        {
            m_FirstGetData = false;
            m_JxluckWheelRun!.CloseElfCenterRune1();
            m_JxluckWheelRun.OpenElfCenterRun1();
            SetWebUIData2();
            // The rules arrive with a backslash and an n written out, which become real line
            // breaks here.
            View.m_rules.Text = Info.turntableRule?.Replace(@"\n", "\n");
            BuildWheel();
        }
        View.m_rankedPanel.SetActive(Info.showRank != 0);
        View.m_plainPanel.SetActive(Info.showRank == 0);
        View.m_cost.Text = $"{Info.crystalNeed}";
        // A rank of 0 or less shows a text in place of a number.
        View.m_place.Text = Localization.Format(
            "ACTIVITY_TITLE_319",
            Info.playerRank > 0 ? Info.playerRank : Localization.Get("ACTIVITY_TITLE_512")
        );
        ShowSpinsLeft();
    }

    private void ShowSpinsLeft() => View.m_spinsLeft.Text = Localization.Format("WHEEL_SPINS_LEFT", Info.countSurplus);

    private void BuildWheel()
    {
        // With no matching layout every disk is hidden, and the method returns before it touches
        // any slot.
        foreach (var other in Layouts)
            View.m_disk.Child(other.Name).SetActive(other == Shown);
        if (Shown is not { } layout)
            return;
        View.m_Texture[1].Texture = JxFileUtils.CreateTextureFromFile(layout.Face);
        foreach (var (place, prize) in Info.itemAwardList.Index())
        {
            var seat = Slot(layout, place + 1).Child("Pos1");
            // The wheel can be rebuilt in an open window, so the former icon has to go before the
            // new one is added.
            seat.DestroyChildren();
            JxRegnRun.Create(seat, prize).Object.LocalScale = new(layout.IconScale);
        }
    }

    private void GotoWheel()
    {
        // Without a layout this stays 0, and the wheel makes four whole turns and ends where it
        // began.
        float stop = 0;
        if (Shown is { } layout)
        {
            m_RotoMove = Rng.Range(-layout.Play, layout.Play);
            // Removes the glow that ShowTeXiao left on an earlier prize.
            for (int slot = 1; slot <= layout.Prizes; slot++)
                Slot(layout, slot).Child("TeXiao").DestroyChildren();
            // A prize that is in no slot stops the wheel between two.
            float sector = 360f / layout.Prizes;
            // Slot 1 lies at 0 degrees. For slot 3 of 8 the middle is 45 * 2 = 90, so with an
            // offset of 10 the wheel stops at 100, or 1540 with its four turns. Without a slot it
            // stops at 22.5, on the border between slots 1 and 2.
            stop = m_WhitchOne > 0 ? m_RotoMove + sector * (m_WhitchOne - 1) : sector / 2;
        }
        // m_bPause holds off presses, closing and new information until DesTween; m_texiaoGo marks
        // the result as still to be shown.
        m_bPause = m_texiaoGo = true;
        // The angles run from zero and not from the last stop, so the end does not depend on
        // earlier spins.
        mNowTween = View.m_disk.Require<RotationTween>();
        (mNowTween.From, mNowTween.To) = (Vector3.Zero, new(0, 0, Turns * 360 + stop));
        (mNowTween.Duration, mNowTween.Finished) = (SpinSeconds, DesTween);
        mNowTween.Restart();
        ShowTeXiao2();
        View.m_lights.SetActive(true);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_lUCKWHEEL_GO);
        m_JxluckWheelRun!.CloseElfCenterRune2();
        m_JxluckWheelRun.CloseElfCenterRune3();
        m_JxluckWheelRun.OpenElfCenterRun3();
        var prize = Hub.m_TurntableSC.itemMsg;
        // Passes the number of crystals won, or 0 for any other prize. ShowTeXiao passes 0 again
        // when the result appears.
        m_JxluckWheelRun.HideGain(prize?.itemId == (int)ItemId.E_CRYSTAL ? prize.itemCount : 0);
    }

    private void OnClickChatButton() => SwitchList(RankingList);

    private void OnClickRewardButton() => SwitchList(RewardList);

    private void SwitchList(int style)
    {
        // The choice is stored so that a later ranking reply redraws the same list. Such a reply
        // calls SetChatUI directly and does not reset the scroll position.
        SetChatUI(m_ChatStyle = style);
        View.m_list.Object.GetInParents<ScrollView>()!.ResetPosition();
    }

    private void SetChatUI(int Style)
    {
        View.m_list.Object.DestroyChildren();
        View.m_nobody.SetActive(Style == RankingList && Hub.m_TurntableRankSC.turntableRankList.Count == 0);
        if (Style == RankingList)
        {
            foreach (var (ahead, player) in Hub.m_TurntableRankSC.turntableRankList.Index())
            {
                var row = AddRow("JxluckWheelIcon", ahead, $"{ahead + 1}");
                row.Child<Sprite>("Icon/Portrait").ShowPortrait(player.iconUrl);
                (row.Child<Label>("Name").Text, row.Child<Label>("Num").Text) = (player.name, $"{player.playCount}");
            }
        }
        else
        {
            // A band from 4 to 10 is labelled "4–10", and one that starts and ends at 4 just "4".
            // The first three rows show no label, whatever their bands.
            foreach (var (ahead, band) in Info.turntableRankAwardList.Index())
                AddRow(
                        "JxluckWheelIcon1",
                        ahead,
                        band.rankStart == band.rankEnd ? $"{band.rankStart}" : $"{band.rankStart}–{band.rankEnd}"
                    )
                    .Child<Grid>("Pos")
                    .ShowRewards(band.dropItemList?.rewardItems ?? []);
        }
        View.m_list.Arrange();
    }

    /// <summary>The first three rows wear medals in place of their numbers.</summary>
    private SceneObject AddRow(string template, int ahead, string places)
    {
        var row = JxUISystem.Instance.GetResourcesObj(template, View.m_list.Object)!;
        // Past the third row ElementAtOrDefault gives null, which becomes an empty sprite name.
        row.Child<Sprite>("Icon1").SpriteName = Medals.ElementAtOrDefault(ahead) ?? "";
        row.Child<Label>("Tip").Text = ahead < Medals.Length ? "" : places;
        return row;
    }

    /// <param name="Play">How many degrees beside the middle of a slot the wheel may stop.</param>
    private sealed record Layout(int Prizes, string Name, string Face, float IconScale, int Play);
}
