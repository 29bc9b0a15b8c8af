/*
 * Each method hands its work to Pending.Feature: those that yield a panel pass null, so callers
 * must be ready for none, and GetTargetItemId passes 0 as its item id.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Forges a piece of equipment from its materials.</summary>
public class JxEquipmentCompoundPanel : Component
{
    public SceneObject? m_backCompoundBtn;

    public static JxEquipmentCompoundPanel? GetInstance() => Pending.Feature<JxEquipmentCompoundPanel?>(null);

    public static JxEquipmentCompoundPanel? CreateEquipmentCompound(SceneObject parent, JxUIItemBaseSlot slot) =>
        Pending.Feature<JxEquipmentCompoundPanel?>(null);

    public int GetTargetItemId() => Pending.Feature(0);

    public void BackCompoundBtnListen() => Pending.Feature();
}
