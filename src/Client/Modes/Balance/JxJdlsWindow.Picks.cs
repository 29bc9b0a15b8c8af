/*
 * Runs the picking of the team: it shows the offers of the pick that is due, sends the choice or a
 * paid re-roll, and goes on after a short animation. cardList holds the offers of all picks in one
 * flat list, and m_nowPetnum decides which stretch is shown. An accepted choice goes through
 * TakePick and SelectTime to EndPickAnimation, which shows the next offers or the run.
 */
namespace Fernreach.Client.Modes.Balance;

public sealed partial class JxJdlsWindow
{
    private const float m_selectTimes = 0.5f,
        PopSeconds = 0.2f,
        SparkleSeconds = 1.5f;
    private const string m_petEffect = "Effects/UI/QZ_Eff_BattleCompleteUI_itemGet";

    [Bound]
    private List<JxJdlsPetShow> m_petShow = [];

    [Bound]
    private Label m_petNumShow = null!,
        m_RefresNum = null!;

    /// <summary>The offers of all six picks.</summary>
    private List<Card> cardList = [];

    /// <summary>The pick that is due, from 1.</summary>
    private int m_nowPetnum;
    private static int m_refresNums => Rules.RefreshPrice(Run.refreshNum);

    /// <summary>A re-roll has been asked for, and is counted when its offers come.</summary>
    private bool m_refresSuccedd;
    private bool m_showEffect;

    /// <summary>
    /// Also false until the first offers have arrived and while the last pick is still being
    /// animated.
    /// </summary>
    private bool CanPick => m_nowPetnum <= FormationText.Places && !m_showEffect && cardList.Count > 0;

    private void TakeOffers(List<Card> offers)
    {
        // The same reply brings the first offers and those of a re-roll; only the flag tells them
        // apart, so a plain request does not raise the price.
        if (m_refresSuccedd)
            Run.refreshNum++;
        (m_refresSuccedd, cardList) = (false, offers);
        ShowRerollPrice();
        ShowOffers();
    }

    private void ShowOffers()
    {
        m_petNumShow.Text = Localization.Format("ACTIVITY_TITLE_891", m_nowPetnum);
        // With three offers to a pick, pick 2 skips 3 cards and shows those at indexes 3 to 5.
        foreach (var (view, offer) in m_petShow.Zip(cardList.Skip(JxJdlsData.OffersPerPick * (m_nowPetnum - 1))))
            view.SetNewPet(offer);
        CloseSkillUI(true);
    }

    private void CloseSkillUI(bool isShown) => m_petShow.ForEach(view => view.SetActive(isShown));

    private void OnClickSelectPetButton(int offer)
    {
        // The server counts picks from 0, m_nowPetnum from 1.
        if (CanPick)
            Send(ProtocolId.E_JDLS_PVP_251128, new SelectCardCS { groupId = m_nowPetnum - 1, cardIndex = offer });
    }

    private void TakePick(List<Card> picks)
    {
        // Must come first, because ShowInSlot reads Run.cards. The reply lists the whole team so
        // far, with the new creature last.
        KeepCards(picks);
        JxUISystem.Instance.AddTweenScale("TweenScale", ShowInSlot(picks.Count - 1), PopSeconds);
        JxGOKillSelf.Create(JxEffectProperty.CreateUiEffect(m_selectPet[picks.Count - 1], m_petEffect), SparkleSeconds);
        ShowUnsavedMarks();
        m_petShow.ForEach(view => view.SetNewPet());
        CloseSkillUI(false);
        (m_nowPetnum, m_showEffect) = (picks.Count + 1, true);
        StartRoutine(SelectTime);
    }

    /// <summary>
    /// OnEnable also ends the animation if m_showEffect is still set, so the next offers do not
    /// depend on this wait alone.
    /// </summary>
    private IEnumerator SelectTime()
    {
        yield return Wait.Seconds(m_selectTimes);
        EndPickAnimation();
    }

    private void EndPickAnimation()
    {
        m_showEffect = false;
        if (m_nowPetnum <= FormationText.Places)
            ShowOffers();
        else
            ShowView(m_jdlsWindow);
    }

    private void ShowRerollPrice() => m_RefresNum.Text = $"{m_refresNums}";

    private void OnClicRefresButton()
    {
        if (CanPick)
            JxQueryWindow.AskToPay(
                "DRAFT_REROLL",
                () => m_refresNums,
                price => Localization.Format("ACTIVITY_TITLE_895", price),
                _ => GoChangeJdls()
            );
    }

    private void GoChangeJdls()
    {
        if (!JxUISystem.Instance.OpenRechargeDiamond(m_refresNums))
            return;
        m_refresSuccedd = true;
        Send(ProtocolId.E_JDLS_PVP_251127, new RefreshRandomCardListInfoCS { groupId = m_nowPetnum - 1 });
    }
}
