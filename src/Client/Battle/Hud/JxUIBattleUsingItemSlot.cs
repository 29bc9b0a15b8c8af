namespace Fernreach.Client.Battle.Hud;

/// <summary>An item in the battle's backpack.</summary>
public partial class JxUIBattleUsingItemSlot : JxUIItemBaseSlot;
