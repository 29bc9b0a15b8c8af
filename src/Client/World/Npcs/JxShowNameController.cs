namespace Fernreach.Client.World.Npcs;

/// <summary>The plate above an actor's head.</summary>
public partial class JxShowNameController : Component
{
    public Label m_NameLabel = null!;
}
