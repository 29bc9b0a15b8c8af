namespace Fernreach.Client.Core.Singletons;

/// <summary>Lets its object outlive scene loads.</summary>
public class JxDontDestroyOnLoad : Component
{
    protected override void OnCreate() => Object.KeepAcrossScenes();
}
