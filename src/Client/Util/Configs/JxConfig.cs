namespace Fernreach.Client.Util.Configs;

/// <summary>A configuration that is its own manager, loaded from the first row of a table.</summary>
public abstract class JxConfig<T> : JxModelManager<T, T>, IJxModel
    where T : JxConfig<T>, new()
{
    public override bool LoadData() => Load(0);

    public virtual int GetId() => 0;

    public abstract bool Load(int index);
}
