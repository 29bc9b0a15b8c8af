namespace Fernreach.Client.Creatures.Catching;

/// <summary>
/// A row of wild creatures that is built or marked one slot at a time, with the screen locked meanwhile. Changes wait
/// their turn, and the lock is lifted whenever the row leaves the screen.
/// </summary>
public sealed class SlotRow : Component
{
    private const float SlotSeconds = 0.2f;

    [Bound]
    public Grid m_InsPetList = null!;

    [Bound]
    public SceneObject m_InsPetModel = null!;

    /// <summary>Each returns how long to wait after it.</summary>
    private readonly Queue<Func<float>> _steps = [];
    private bool _isPlaying;

    public List<JxInsPetItem> m_curPetList { get; } = [];

    public bool Shows(List<Enemy> enemies) =>
        _steps.Count == 0
        && m_curPetList
            .Select(slot => (slot.MEnemy.id, slot.MEnemy.state))
            .SequenceEqual(enemies.Select(enemy => (enemy.id, enemy.state)));

    public void CreateItem(List<Enemy> enemies, bool canClick)
    {
        Then(() =>
        {
            m_InsPetList.Object.DestroyChildren();
            m_curPetList.Clear();
        });
        foreach (var (index, enemy) in enemies.Index())
            Then(
                () =>
                {
                    var slot = m_InsPetList.AddRow(m_InsPetModel, $"insPet{index}").Require<JxInsPetItem>();
                    slot.CanClick = canClick;
                    slot.InitPetItem(enemy);
                    m_curPetList.Add(slot);
                    m_InsPetList.Arrange();
                },
                SlotSeconds
            );
    }

    /// <summary>Shows what has become of the creatures, pausing at each that has changed.</summary>
    public void UpdateItem(List<Enemy> enemies)
    {
        foreach (var enemy in enemies)
            Add(() =>
            {
                var slot = m_curPetList.Find(slot => slot.MEnemy.id == enemy.id);
                bool hasChanged = slot != null && slot.MEnemy.state != enemy.state;
                slot?.InitPetItem(enemy);
                return hasChanged ? SlotSeconds : 0;
            });
    }

    public void Then(Action step, float pause = 0) =>
        Add(() =>
        {
            step();
            return pause;
        });

    protected override void OnEnable() => Resume();

    protected override void OnDisable() => Release();

    private void Add(Func<float> step)
    {
        _steps.Enqueue(step);
        Resume();
    }

    private void Resume()
    {
        if (!_isPlaying && _steps.Count > 0 && IsActiveAndEnabled)
            StartRoutine(Play);
    }

    private IEnumerator Play()
    {
        const float UntilReleased = 3600;
        _isPlaying = true;
        JxLockScreenWindow.Create(UntilReleased);
        while (_steps.TryDequeue(out var step))
            if (step() is > 0 and var pause)
                yield return Wait.Seconds(pause);
        Release();
    }

    private void Release()
    {
        if (_isPlaying)
            JxLockScreenWindow.Hide();
        _isPlaying = false;
    }
}
