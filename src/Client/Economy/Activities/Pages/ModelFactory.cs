namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>Makes and keeps the models of the running activities. A model's place in the list is its page index.</summary>
public static class ModelFactory
{
    private static readonly List<ModelActivity> m_ModelList = [];

    /// <summary>Of the running activities, how many have their page elsewhere.</summary>
    public static int PagesElsewhere { get; private set; }

    public static void F_Clear()
    {
        m_ModelList.Clear();
        PagesElsewhere = 0;
    }

    public static void CreatModel(Activity activity)
    {
        int type = activity.activityType;
        ModelActivity? model = type switch
        {
            ActivityKind.TopUpTotal => new ModelCcumulativeRecharge(activity),
            ActivityKind.LoginDays => new ModelSevenDay(activity),
            ActivityKind.Meals => new ModelPower(activity),
            ActivityKind.SingleTopUp => new ModelSingleRecharge(activity),
            ActivityKind.CrystalsSpent => new ModelCumulativeConsumption(activity),
            ActivityKind.ItemExchange => new ModelDropCharge(activity),
            ActivityKind.Ranking => new ModelBattleRank(activity),
            ActivityKind.TopUpLoop => new ModelCycleRecharge(activity),
            ActivityKind.SpendingPoints => new ModelIntegral(activity),
            _ => null,
        };
        // The other types have their pages elsewhere, so lacking a model is no error.
        if (model == null)
            PagesElsewhere++;
        else
            m_ModelList.Add(model);
    }

    public static List<ModelActivity> F_GetAllModel() => m_ModelList;

    public static ModelActivity? F_GetModelProduct(int pageIndex)
    {
        if (pageIndex >= m_ModelList.Count)
            Log.Error($"There is no activity page {pageIndex}.");
        return m_ModelList.ElementAtOrDefault(pageIndex);
    }

    public static int GetTypeForID(int activityId) => Find(activityId)?.activityType ?? 0;

    public static string? GetIconNameForID(int activityId) => Find(activityId)?.activityIcon;

    public static string? GetNameForID(int activityId) => Find(activityId)?.activityName;

    private static ModelActivity? Find(int activityId) => m_ModelList.Find(model => model.activityId == activityId);
}
