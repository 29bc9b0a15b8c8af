/*
 * Queues the battle's messages and types them out in a routine. Enqueue adds a line and starts
 * ShowMessages unless messages are being processed; a tap goes to Hurry, which ends the typing and
 * starts the routine anew for what is left. The static m_staIsProcessing is what IsProcessing
 * reports, while m_isIdle tells the routine that the typewriter has finished. The static methods
 * for a made or late choice reach the box through m_self.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The message box. It types its messages out one by one, and the battle waits while it does.</summary>
public class JxBattleDialogPanel : BattleListener
{
    private const int SlowestTyping = 70;
    private static bool m_staIsProcessing;
    private static JxBattleDialogPanel? m_self;

    [Bound]
    public Label m_contentLabel = null!;

    [Bound]
    public SceneObject m_bgCollider = null!;
    private readonly List<string> m_dialogList = [];
    private Typewriter m_twEffect = null!;
    private bool m_isIdle = true;

    public static bool IsProcessing() => m_staIsProcessing;

    public static void AcknowledgeChoice() => TakeQuestionAway(BattleTips.Text("BATTLE_CHOICE_MADE"));

    /// <summary>The clock has chosen the unit's move.</summary>
    public static void TellLateChoice(JxCharacterEntity unit) =>
        TakeQuestionAway(
            BattleTips.Text("BATTLE_CHOICE_LATE", unit.m_characterName, unit.GetCurrUseSkillInfo()?.m_name)
        );

    protected override void OnCreate()
    {
        m_self = this;
        m_twEffect = m_contentLabel.Require<Typewriter>();
        m_twEffect.Finished = () => m_isIdle = true;
        m_bgCollider.OnClick(Hurry);
        m_staIsProcessing = false;
        Listen<string, JxCharacterEntity?>(JxMacro.CST_BATTLE_UPDATE_DIALOG, Enqueue);
    }

    // A hidden box must not hold the battle up.
    protected override void OnDisable() => (m_staIsProcessing, m_isIdle) = (false, true);

    /// <summary>The battle does not wait for this line.</summary>
    private static void TakeQuestionAway(string line)
    {
        if (m_self.OrNull() is not { } box)
            return;
        // While messages run, the line joins the queue so as not to overwrite one of them.
        // Otherwise it appears whole, without typing, and m_staIsProcessing stays false.
        if (m_staIsProcessing)
            box.m_dialogList.Add(line);
        else
            box.m_contentLabel.Text = line;
    }

    private void Enqueue(string content, JxCharacterEntity? entity)
    {
        if (string.IsNullOrEmpty(content))
        {
            Log.Error("A line of the battle's commentary is empty, and left out.");
            return;
        }
        m_dialogList.Add(content);
        if (!m_staIsProcessing)
            Restart();
    }

    private void Hurry()
    {
        m_twEffect.Finish();
        m_staIsProcessing = false;
        if (m_dialogList.Count > 0)
            Restart();
    }

    private void Restart()
    {
        // After a tap on the last line the old run may still be in its pause. Stopping it keeps
        // two runs from taking lines off the same queue.
        StopRoutine(ShowMessages);
        StartRoutine(ShowMessages);
    }

    private IEnumerator ShowMessages()
    {
        m_staIsProcessing = true;
        while (m_dialogList.Count > 0)
        {
            while (!m_isIdle)
                yield return null;
            // The message stays queued during the pause, so that a tap cannot lose it.
            yield return Wait.Seconds(0.3f);
            m_contentLabel.Text = m_dialogList[0];
            m_dialogList.RemoveAt(0);
            // A line types for about a second at most: 35 characters at 70 per second take half a
            // second, 140 at 140 per second a whole one.
            m_twEffect.CharactersPerSecond = Math.Max(m_contentLabel.Text.Length, SlowestTyping);
            m_twEffect.Restart();
            m_isIdle = false;
            yield return Wait.Seconds(0.4f);
            yield return null;
        }
        m_staIsProcessing = false;
    }
}
