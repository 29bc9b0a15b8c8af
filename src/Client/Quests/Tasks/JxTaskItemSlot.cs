namespace Fernreach.Client.Quests.Tasks;

/// <summary>The compact item slot of task rows.</summary>
public class JxTaskItemSlot : JxUIItemBaseSlot
{
    public JxUITaskIconSet? m_taskIconSet;
}
