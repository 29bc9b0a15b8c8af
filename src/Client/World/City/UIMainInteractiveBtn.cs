/*
 * Runs two controls from messages: one general button, shared by pick-ups, the character centre
 * and the friend shop, and a catch and drive pair for a patch of grass. Each message stores what
 * the player stands at, and a later click acts on that stored state. Catching and driving first
 * stop an automatic walk and then ask for the quick-catch perk. With a remembered preference a
 * drive goes straight to HandleDrive, which checks price and rarity before it sends the request;
 * otherwise a window opens first.
 */
namespace Fernreach.Client.World.City;

/// <summary>The main screen's button for whatever the player stands at: a thing, a counter or a bright patch of grass.</summary>
public sealed class UIMainInteractiveBtn : Component
{
    /// <summary>
    /// Creatures with Rare up to 4 are driven away without a question; 5 and above ask first, as
    /// does a flash creature of whatever rarity.
    /// </summary>
    private const int HighestOrdinaryRarity = 4;

    public static bool m_isCharacterCentreState;
    public static bool m_isFriendShopState;

    private SceneObject m_Btn = null!,
        m_CatchBtn = null!;
    private SceneObject? m_PickUpObj;
    private int m_GrassId;

    private static JxMainPlayerController? Player => JxMainPlayerController.SharedInstance;
    private static bool HasPass => JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.QuickCatch);

    /// <summary>Drives the creatures out of a patch so that others come, if the player can pay for it.</summary>
    public static void HandleDrive(int grassId)
    {
        if (JxPersonalityDataMgr.SharedInstance.GetLocalTypeValueInfo(TypedConstant.GrassRefreshCost) is not { } cost)
        {
            Log.Error("There is no price for driving creatures out of a patch.");
            return;
        }
        // Without a current mode the list is empty, so nothing rare is found and the request goes
        // out without a question.
        var cards = JxCharacterControllerMgr
            .GetCurrentGrasspetMode()
            ?.grassCards.FindAll(card => card.grassId == grassId)
            ?? [];
        // Having exactly the price is enough: with a price of 3, an amount of 2 shows the hint and
        // 3 goes on. Nothing is deducted here.
        if (
            JxItemDataMgr.SharedInstance.GetBackpackItemAmount(JxUtils.ParseInt(cost.m_ids))
            < JxUtils.ParseInt(cost.m_nums)
        )
            JxPopupWindow.ShowText("BRIGHT_TIPS_2");
        else if (
            cards.Exists(card =>
                WildCreature.Of(card.enemyId) is { IsFlash: true } or { Rare: > HighestOrdinaryRarity }
            )
        )
            JxQueryWindow.Ask("DO_DRIVE_AWAY", Localization.Get("BRIGHT_TIPS_4"), Refresh);
        else
            Refresh();

        void Refresh() =>
            HttpMgr.HttpCmdRequest(ProtocolId.E_REFRESHGRASSCARD_2019, new RefreshGrassCardCS { grassId = grassId });
    }

    public void SetInteractive(bool visible, SceneObject? pickUp)
    {
        // Hiding also drops the object, so that a later click falls through to the counters
        // instead of reaching a thing the player has left.
        m_PickUpObj = visible ? pickUp : null;
        ShowButton(visible);
    }

    public void SetCatchInteractive(bool visible, int grassId)
    {
        m_CatchBtn.SetActive(visible && GroupCatch.IsOffered);
        ShowPassMarks();
        m_GrassId = grassId;
    }

    /// <summary>
    /// The argument is an assignment, so the flag is already stored when ShowButton reads it; false
    /// hides the button only if the other flag is false too.
    /// </summary>
    public void SetCharacterCentreBtn(bool isShow) => ShowButton(m_isCharacterCentreState = isShow);

    public void SetFriendShopBtn(bool isShow) => ShowButton(m_isFriendShopState = isShow);

    protected override void OnCreate()
    {
        (m_Btn, m_CatchBtn) = (Object.Child("Texture"), Object.Child("Catch"));
        m_Btn.OnClick(OnClickBtn);
        m_CatchBtn.Child("Catch_0").OnClick(OnClickCatch);
        m_CatchBtn.Child("Catch_1").OnClick(OnClickDrive);
        m_Btn.IsActive = m_CatchBtn.IsActive = false;
        // The perk can change while the pair is on screen, so the marks are redrawn then and not
        // only when a patch is entered.
        this.WhileAlive.Add(JxMacro.E_MONTH_CARD_FUNCTION_UPDATE, ShowPassMarks);
        this.WhileAlive.Add<bool, SceneObject?>(JxMacro.SetInteractive, SetInteractive);
        this.WhileAlive.Add<bool, int>(JxMacro.SetCatchInteractive, SetCatchInteractive);
        this.WhileAlive.Add<bool>(JxMacro.E_SHOW_CHARACTER_CENTRE_CITY_BTN, SetCharacterCentreBtn);
        this.WhileAlive.Add<bool>(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, SetFriendShopBtn);
    }

    private static void HandleMainPlayerDontMove()
    {
        if (Player?.CheckState(CharacterState.PATHFINDING) == true)
            Player.StopMove();
    }

    /// <summary>Without the perk, offers the month card that has it.</summary>
    private static bool HasQuickCatch(string functionKey)
    {
        if (HasPass)
            return true;
        JxMonthCardWindow.OfferFor(MonthCardPerk.QuickCatch, Localization.Get(functionKey));
        return false;
    }

    private void ShowPassMarks()
    {
        foreach (var button in m_CatchBtn.Children)
            button.Child("Pass").SetActive(!HasPass);
    }

    /// <summary>Of two neighbouring counters, the second is entered before the first is left.</summary>
    private void ShowButton(bool isWanted) =>
        m_Btn.SetActive(isWanted || m_isCharacterCentreState || m_isFriendShopState);

    private void OnClickBtn()
    {
        // A thing to pick up takes precedence over both counters, and the character centre over
        // the friend shop.
        if (m_PickUpObj != null)
            Messenger.Broadcast<SceneObject?>(JxMacro.ON_CLICK_TARGET, m_PickUpObj);
        else if (m_isCharacterCentreState)
            Player?.HandleCharacterCentre();
        else if (m_isFriendShopState)
            Player?.HandleFriendShop();
    }

    private void OnClickCatch()
    {
        HandleMainPlayerDontMove();
        if (HasQuickCatch("MONTH_CARD_FUNC_1"))
            JxQuickCatchWindow.Create(m_GrassId);
    }

    private void OnClickDrive()
    {
        HandleMainPlayerDontMove();
        if (!HasQuickCatch("MONTH_CARD_FUNC_2"))
            return;
        // Only the presence of the key counts, not its value.
        if (Preferences.Has(JxInsceneWin_Refresh.BRIGHT_KEY))
        {
            // The second half of a double click would drive away what the first has brought.
            m_CatchBtn.Child("Catch_1").Require<HitBox>().Rest();
            HandleDrive(m_GrassId);
        }
        else
            WindowPopupBase.F_Create<JxInsceneWin_Refresh>(new WP_BrightRefreshData { v_GrassId = m_GrassId });
    }
}
