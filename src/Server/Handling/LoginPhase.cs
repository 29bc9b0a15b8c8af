namespace Fernreach.Server.Handling;

/// <summary>The order in which the reply to the login data request fills the client's stores.</summary>
public enum LoginPhase
{
    Clock,

    /// <summary>What item lists refer to, such as chests and capacities.</summary>
    Catalogues,
    Items,
    Creatures,
    Teams,
    Collections,

    /// <summary>Stages, tasks, tutorials and whatever else the world consults while it is built.</summary>
    Progress,

    /// <summary>The scene reply, which makes the client load the world.</summary>
    Scene,

    /// <summary>What must follow the scene reply, such as the VIP record.</summary>
    AfterScene,
}
