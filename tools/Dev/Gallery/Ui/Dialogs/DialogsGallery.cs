/*
 * Opens the shared dialogs, tips and rule windows with sample text and without a real feature
 * behind them. Most are single static calls that pass null where a feature would pass its
 * callback, so the buttons have nothing of a feature's to run. The texts and the sample item are
 * shared between scenes, so a change to one shows in several windows.
 */
namespace Fernreach.Dev.Gallery.Ui.Dialogs;

/// <summary>The dialogs and overlays that every feature uses.</summary>
public static class DialogsGallery
{
    /// <summary>
    /// Local height of the speech bubble's anchor, measured from the main city screen's object.
    /// </summary>
    private const float AboveThePlayer = 125;
    private const string Question = "Travel to Saltmere? The coach sets you down at the harbour.";
    /// <summary>
    /// Short enough for the plain rule windows. Its last line ends in a line break, which lets
    /// LongRules append to it directly.
    /// </summary>
    private const string Rules =
        "1. You may try three times a day. Attempts return at dawn.\n"
        + "2. Your team keeps its health from one round to the next, so bring creatures that can last.\n"
        + "3. The further you get, the richer the reward. It arrives by mail when the season ends.\n";

    /// <summary>
    /// Continues the numbering of Rules from 4 to 12, so adding a rule above means renumbering
    /// here. Being a constant built from constants, it is joined at compile time. The length gives
    /// the windows that use it twelve entries to fit.
    /// </summary>
    private const string LongRules =
        Rules
        + "4. Two players who meet for the first time begin with the same score.\n"
        + "5. A win against somebody above you is worth more than one against somebody below you.\n"
        + "6. Whoever leaves a battle has lost it, even if the link is to blame.\n"
        + "7. No two creatures of a team may be of the same species or hold the same item.\n"
        + "8. Legends stay at home, and so does whatever has not yet hatched.\n"
        + "9. You may change your team between two battles, but not while you look for an opponent.\n"
        + "10. Every turn lasts thirty seconds. After that your creature chooses for itself.\n"
        + "11. At the end of a season every score moves halfway back to where it began.\n"
        + "12. Be kind. Your opponent can see what you say.\n";

    [Shown]
    public static void Message() => JxPopupWindow.ShowPopupWindow("Your bag is full.");

    [Shown]
    public static void Query() => JxQueryWindow.Ask("TRANSMIT", Question, null);

    /// <summary>
    /// Shows the price row with a cost of 50 crystals. The arguments are positional and several are
    /// bare nulls and booleans, so their order must be kept.
    /// </summary>
    [Shown]
    public static void QueryWithCost() =>
        JxQueryWindow.ShowQueryWindow(
            "Buy",
            "Buy another attempt?",
            "Buy",
            null,
            null,
            null,
            false,
            true,
            50,
            JxQueryWindow.CostType.E_CRYSTAL,
            "Price"
        );

    [Shown]
    public static void QueryWithCheckBox()
    {
        // A second overload is chosen here by the types and number of arguments; it has the text
        // for the check box in fifth place.
        const string News = "A new day has brought other requests.";
        JxQueryWindow.ShowQueryWindow(
            "Requests",
            News,
            "Got it",
            null,
            "Do not tell me again",
            null,
            null,
            null,
            true,
            true
        );
        // Comes after the window is shown because it recolours labels that the call above has set
        // up.
        JxQueryWindow.SetLabelColor(Color.White, Color.White, Color.Black);
    }

    [Shown]
    public static void BigQuery() =>
        JxBigQueryWindow.ShowQueryWindow("Rules", LongRules, "Got it", null, null, null, true);

    [Shown]
    public static void ConsumeQuery() =>
        JxConsumeQueryWindow.ShowQueryWindow(
            "Use an item",
            "Spend these to go on?",
            "Use",
            null,
            null,
            null,
            new() { itemId = AnItem, itemCount = 3 }
        );

    /// <summary>
    /// The item count of 5 goes in through hatchInfo, not through an item field as in ConsumeQuery.
    /// </summary>
    [Shown]
    public static void HatchTips() =>
        WindowPopupBase.F_Create<JxCommonTipsWindow>(
            new WP_CommonTipsData
            {
                tips = "Spend these for another pairing?",
                hatchInfo = new() { m_addTimesItem = AnItem, m_addTimesItemNum = 5 },
            }
        );

    [Shown(IsInert = true)]
    public static void Waiting() => JxWaitingWindow.ShowWaitingWindow(0);

    [Shown(Seconds = 7.5f)]
    public static void Marquee() => JxMarqueeWindow.Create("The quarry opens its gates at noon!", 1);

    /// <summary>
    /// Passes three lines in one call, so that they are seen together as they rise.
    /// </summary>
    [Shown(Seconds = 1.25f)]
    public static void RisingTips() =>
        JxComeUpTipsWindow.AddTipContent(
            "The server rests in 3 minutes.",
            "Please finish your battle.",
            "See you soon!"
        );

    [Shown]
    public static void RulePanel() =>
        WindowPopupBase.F_Create<JxRulePanel>(
            new WP_RulePabelData { contentTex = Rules, tipsTex = "Creatures that strike first do well here." }
        );

    /// <summary>
    /// Uses the long text, unlike the rule panel above, to show how this panel copes with twelve
    /// entries.
    /// </summary>
    [Shown]
    public static void ContestRules() =>
        WindowPopupBase.F_Create<JxCommonRulePanel>(
            new WP_CommonRulePanelData { v_titleTex = "Ranked Duels", v_text = LongRules }
        );

    [Shown]
    public static void FeatureRules() => JxTeamRuleWin.CreateWin().InitByString(Rules);

    /// <summary>
    /// The bubble needs something to hang on, so an empty object is made under the main city screen
    /// and raised above its origin. The main screen must therefore exist before this runs.
    /// </summary>
    [Shown]
    public static void SpeechBubble() =>
        JxShowPlayerDialog.Create(
            "Anyone for the quarry? I need one more.",
            0,
            new SceneObject("Speaker", JxCityMainUICtrl.GetInstance()!.Object)
            {
                LocalPosition = new(0, AboveThePlayer, 0),
            }
        );

    [Shown(Seconds = 3)]
    public static void Talk(Game game) => game.TalkTo(TalkingSteps.TownNurse);

    /// <summary>
    /// Any valid item will do for the windows that show a cost; this takes the first ball id and
    /// converts it to the int they expect.
    /// </summary>
    private static int AnItem => (int)PetBallId.First;
}
