namespace Fernreach.Client.Battle.Staging;

/// <summary>One side of a versus screen: the trainer's name, level and model, and the team with its combat power.</summary>
public class FightShowInfo(SceneObject panel)
{
    protected const int TeamSize = 6;

    private readonly Grid m_Grid = panel.Child<Grid>("Grid");

    public SceneObject m_SelfObj { get; } = panel;
    public SceneObject m_RuleTrans { get; } = panel.Child("PlayTrans");
    public SceneObject? m_TempAvatar { get; private set; }

    /// <summary>Stands a trainer's model on a node of a window.</summary>
    public static SceneObject? Mount(string? modelName, SceneObject node)
    {
        var model = string.IsNullOrEmpty(modelName)
            ? null
            : JxEntityAppearence.CreateAppearence(modelName, true)?.Object;
        model?.AttachTo(node);
        return model;
    }

    public void SetRuleInfo(PVPPlayer info) =>
        Show(
            info.name,
            $"{info.level}",
            info.fightingCapacity,
            info.modelName,
            info.defCards,
            info.playerId == JxPlayer.sharedInstance.GetId()
        );

    protected void Show(string? name, string level, long power, string? modelName, List<Card> cards, bool isOwn)
    {
        m_RuleTrans.DestroyChildren();
        m_Grid.Object.DestroyChildren();
        m_SelfObj.Child<Label>("NameLabel").Text = name ?? "";
        m_SelfObj.Child<Label>("LevelLabel").Text = level;
        m_SelfObj.Child<Label>("PowerLabel").Text = $"{power}";
        if ((m_TempAvatar = Mount(modelName, m_RuleTrans)) is { } model)
            (model.LocalPosition, model.LocalScale, model.LocalEulerAngles) = (
                new(0, -164, -170),
                new(170),
                new(0, isOwn ? -45 : 45, 0)
            );
        foreach (var (index, card) in cards.Take(TeamSize).Index())
        {
            var icon = JxUICharacterBaseSlot.Create(card, m_Grid.Object);
            icon.Object.Name = $"slot_{index:d2}";
            icon.HideNameLabel(true);
            icon.SetLongPressable(false);
        }
        m_Grid.Arrange();
    }
}
