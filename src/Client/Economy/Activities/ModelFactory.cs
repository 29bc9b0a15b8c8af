namespace Fernreach.Client.Economy.Activities;

/// <summary>Makes and keeps the models of the running activities.</summary>
public static partial class ModelFactory
{
    public static void F_Clear() => Pending.Feature();

    public static void CreatModel(Activity activity) => Pending.Feature();
}
