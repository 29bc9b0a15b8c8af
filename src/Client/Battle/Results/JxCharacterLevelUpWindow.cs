namespace Fernreach.Client.Battle.Results;

/// <summary>Shows what a creature gains with a level.</summary>
public class JxCharacterLevelUpWindow : Component
{
    public static SceneObject? Create(Card cardInfo) => Pending.Feature<SceneObject?>(null);
}
