/*
 * Fills one side of a versus screen from the children of a panel, which are looked up by name when
 * the object is made. SetRuleInfo takes the values from a player's record, and Show, which
 * subclasses can call with values of their own, writes the labels, stands the model and builds the
 * card slots. Show clears the side first, so it can be called again for another trainer.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>One side of a versus screen: the trainer's name, level and model, and the team with its combat power.</summary>
public class FightShowInfo(SceneObject panel)
{
    protected const int TeamSize = 6;

    private readonly SceneObject m_SelfObj = panel,
        m_RuleTrans = panel.Child("PlayTrans");
    private readonly Label m_NameLabel = panel.Child<Label>("NameLabel"),
        m_LevelLabel = panel.Child<Label>("LevelLabel"),
        m_PowerLabel = panel.Child<Label>("PowerLabel");
    private readonly Grid m_Grid = panel.Child<Grid>("Grid");
    /// <summary>
    /// Belongs to the latest Show and is destroyed by the next one, so it should not be held on to
    /// across calls.
    /// </summary>
    private SceneObject? m_TempAvatar;

    public SceneObject GetSelfObj() => m_SelfObj;

    [Unused]
    public SceneObject GetRuleTrans() => m_RuleTrans;

    public SceneObject? GetTempAvatar() => m_TempAvatar;

    /// <summary>Stands a trainer's model on a node of a window.</summary>
    public static SceneObject? Mount(string? modelName, SceneObject node)
    {
        // Without a name, or when no appearance can be made, the node stays empty and the caller
        // gets null.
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
        m_NameLabel.Text = name ?? "";
        m_LevelLabel.Text = level;
        m_PowerLabel.Text = $"{power}";
        // The two sides are turned by opposite angles, -45 for the player's own model and 45 for
        // the other.
        if ((m_TempAvatar = Mount(modelName, m_RuleTrans)) is { } model)
            (model.LocalPosition, model.LocalScale, model.LocalEulerAngles) = (
                new(0, -164, -170),
                new(170),
                new(0, isOwn ? -45 : 45, 0)
            );
        foreach (var (index, card) in cards.Take(TeamSize).Index())
        {
            var icon = JxUICharacterBaseSlot.Create(card, m_Grid.Object);
            // Two digits keep the order of names equal to that of the cards, from slot_00 to
            // slot_05.
            icon.Object.Name = $"slot_{index:d2}";
            icon.HideNameLabel(true);
            icon.SetLongPressable(false);
        }
        // Comes after the loop, so that all the new slots are there to be laid out.
        m_Grid.Arrange();
    }
}
