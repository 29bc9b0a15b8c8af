/*
 * Records the life of a component for tests. The overridden steps pass their names to Note, which
 * writes the journal line first and then calls During, so a test can act, or throw, from inside a
 * step that is already on record.
 */
namespace Fernreach.Engine.Tests.Objects;

/// <summary>Writes every step it is given into a journal, as "object.step".</summary>
public class Probe : Component
{
    /// <summary>
    /// Starts as a list, so a probe added without On can write too.
    /// </summary>
    [NotCopied]
    public List<string> Journal = [];
    public Action<string>? During;

    /// <summary>
    /// The journal is set in the callback of Add, before the component wakes; set afterwards, it
    /// would miss "create" and "enable".
    /// </summary>
    public static Probe On(SceneObject owner, List<string> journal) =>
        owner.Add<Probe>(probe => probe.Journal = journal);

    protected override void OnCreate() => Note("create");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnFixedStep() => Note("fixed");

    protected override void OnUpdate() => Note("update");

    protected override void OnLateUpdate() => Note("late");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    private void Note(string step)
    {
        Journal.Add($"{Object.Name}.{step}");
        During?.Invoke(step);
    }
}
