namespace Fernreach.Client.Battle.Staging;

/// <summary>The transition from the world into a battle.</summary>
public partial class JxTriggerRbScreenCombatShow : Component
{
    public static JxTriggerRbScreenCombatShow Create() =>
        Pending.Feature(new SceneObject("Transition").Add<JxTriggerRbScreenCombatShow>());

    public void Show(Callback done) => Pending.Feature();

    public void BlindsShow(Callback done) => Pending.Feature();

    public void GrassCautionEff(Callback done) => Pending.Feature();

    public void ShowNpcEffect(Callback done) => Pending.Feature();
}
