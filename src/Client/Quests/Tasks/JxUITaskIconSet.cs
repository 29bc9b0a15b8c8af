namespace Fernreach.Client.Quests.Tasks;

/// <summary>The icon and amount of a <see cref="JxTaskItemSlot"/>.</summary>
public class JxUITaskIconSet : Component
{
    public Label? m_amountLabel;
}
