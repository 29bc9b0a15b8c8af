/*
 * Keeps one bench's state and runs its countdown on the device's clock. Show is the single place
 * that changes State and Item and matches the scene parts to them. Train works out the end time,
 * then shows the bench as training; from there Tick has to be called again and again, since it
 * redraws the time left and moves the bench on to Finished.
 */
namespace Fernreach.Client.Creatures.Research;

/// <summary>One bench of the stone study, in whichever state it is.</summary>
public class StudyColumn : Component
{
    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Label m_time = null!;

    [Bound]
    public Label m_unlockCost = null!;

    [Bound]
    private SceneObject m_running = null!;

    [Bound]
    private List<SceneObject> m_done = [];

    public enum Phase
    {
        Locked,
        Empty,

        /// <summary>An item lies on it, of which the server knows nothing yet.</summary>
        Loaded,
        Training,
        Finished,
    }

    public int Id { get; set; }
    public Phase State { get; private set; }
    public JxRoughResearchData? Item { get; private set; }

    /// <summary>When the training ends, in milliseconds of the device's clock.</summary>
    private long EndsAt { get; set; }

    /// <summary>
    /// Rounds up, so 1 ms left still counts as one second and 0 appears only once the end has been
    /// reached.
    /// </summary>
    public int SecondsLeft => (int)Math.Ceiling(Math.Max(EndsAt - JxServerTime.GetLocalTime(), 0) / 1000.0);

    public void Show(Phase state, JxRoughResearchData? item = null)
    {
        (State, Item) = (state, item);
        (string Path, bool IsShown)[] parts =
        [
            ("LockBtn", state == Phase.Locked),
            ("Pos/Lock", state == Phase.Locked),
            ("Pos/NullItem", state == Phase.Empty),
            ("Pos/Studly", item != null),
            ("StartBtn", state is Phase.Empty or Phase.Loaded),
            ("CloseBtn", state == Phase.Loaded),
            ("OverBtn", state == Phase.Training),
            ("OpenBtn", state == Phase.Finished),
        ];
        foreach (var (path, isShown) in parts)
            Object.Child(path).SetActive(isShown);
        // With no item, the icon, name and time keep their last contents; "Pos/Studly" has just
        // been hidden.
        if (item == null)
            return;
        m_running.SetActive(state != Phase.Finished);
        m_done.ForEach(part => part.SetActive(state == Phase.Finished));
        m_icon.Create(item.m_roughId);
        m_name.Text = item.m_roughName;
        m_time.Text = Countdown.Format(state == Phase.Finished ? 0 : (int)item.Duration.TotalSeconds);
    }

    public void Train(JxRoughResearchData item, long millisecondsDone)
    {
        // A training of 60,000 ms with 45,000 done ends 15,000 ms from now.
        EndsAt = JxServerTime.GetLocalTime() + (long)item.Duration.TotalMilliseconds - millisecondsDone;
        Show(Phase.Training, item);
        // Show has written the full duration; this replaces it with the time left, or finishes at
        // once if there is none.
        Tick();
    }

    public void Tick()
    {
        if (State != Phase.Training)
            return;
        m_time.Text = Countdown.Format(SecondsLeft);
        // Item is passed on because Show would otherwise reset it to null.
        if (SecondsLeft == 0)
            Show(Phase.Finished, Item);
    }
}
