namespace Fernreach.Client.Battle.Staging;

/// <summary>The transition from the world into a battle.</summary>
public partial class JxTriggerRbScreenCombatShow : Component
{
    public static JxTriggerRbScreenCombatShow Create() =>
        Pending.Feature(new SceneObject("Transition").Add<JxTriggerRbScreenCombatShow>());

    public void Show(Callback done) => Pending.Feature(done)();

    public void BlindsShow(Callback done) => Pending.Feature(done)();

    public void GrassCautionEff(Callback done)
    {
        Messenger.Broadcast(JxMacro.Open_CombatScence);
        Show(done);
    }

    public void ShowNpcEffect(Callback done) => Pending.Feature(done)();
}
