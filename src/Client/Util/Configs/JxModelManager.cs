namespace Fernreach.Client.Util.Configs;

/// <summary>A model that fills itself from one row of a data table.</summary>
public interface IJxModel
{
    int GetId();

    /// <returns>False when the table has no such row.</returns>
    bool Load(int index);
}

/// <summary>Holds one <typeparamref name="T"/> per row of a table; <typeparamref name="B"/> is the concrete manager.</summary>
public abstract class JxModelManager<T, B> : ModelStore<T, B>
    where T : class, IJxModel, new()
    where B : JxModelManager<T, B>, new()
{
    public virtual bool LoadData()
    {
        List<T> models = [];
        for (var model = LoadModel(0, out var found); found; model = LoadModel(models.Count, out found))
            models.Add(model);
        m_modelMap = models.ToDictionary(model => model.GetId());
        m_modelList = models;
        return true;
    }

    public virtual T LoadModel(int index, out bool ret)
    {
        var model = new T();
        ret = model.Load(index);
        return model;
    }
}
