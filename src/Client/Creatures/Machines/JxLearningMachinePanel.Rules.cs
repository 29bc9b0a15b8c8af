/*
 * Decides whether a tier is open and whether a slate can be studied, and draws what a tier asks of
 * others. The page fills the static progress dictionary from server replies, and the static
 * methods read it, so the popup can ask without holding a page. CanStudyMachine checks materials
 * first and leaves the price to CostItemIsEnough.
 */
namespace Fernreach.Client.Creatures.Machines;

// What opens a tier and what a study costs. The detail popup asks the same.
public partial class JxLearningMachinePanel
{
    /// <summary>Per cent studied, by quality, as the server last told it.</summary>
    private static readonly Dictionary<int, int> m_AllProgress = [];

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    [Unused]
    public static Dictionary<int, int> GetQualityProgress() => m_AllProgress;

    /// <summary>
    /// A quality without progress data counts as closed, because the null result does not equal
    /// true.
    /// </summary>
    public static bool GetUnLockByQuilty(int quality) =>
        Items.GetMachineProgressInfoList(quality)?.IsOpen(m_AllProgress) == true;

    public static bool CanStudyMachine(int skillId, bool showTips)
    {
        // Owning the slate itself is enough, whatever the materials or price. The tier is not
        // tested here at all, so UpdateStates asks GetUnLockByQuilty before it calls this.
        if (Items.IsBackpackItemExist(skillId))
            return true;
        if (Items.GetOneStudyMachineInfo(skillId) is not { IsMadeByStudy: true } study)
            return false;
        // An id of 0 or less is an empty slot and counts as met. AddMaterial skips the same ids.
        bool hasMaterials = study.material.TrueForAll(need =>
            need.m_materialId <= 0 || Items.GetBackpackItemAmount(need.m_materialId) >= need.m_materialNum
        );
        if (!hasMaterials && showTips)
            JxPopupWindow.ShowText("MATERIAL_NUM_INSUFFICIENT");
        // The price is looked at only once the materials suffice, so at most one message pops up.
        return hasMaterials && CostItemIsEnough(study.costItemId, study.costNum, showTips);
    }

    public static bool CostItemIsEnough(int costItemId, int costNum, bool showTips)
    {
        if (Items.GetLocalItemInfo(costItemId) is not { } item)
        {
            Log.Info($"There is no item {costItemId}, which research costs.");
            return false;
        }
        if (JxUIDataMgr.Instance.GetPbItemNum(costItemId) >= costNum)
            return true;
        var shortfall = (ItemId)costItemId switch
        {
            ItemId.E_CRYSTAL => "DEP_TREATURE_TIP2",
            ItemId.E_GOLD => "GOLD_INSUFFICIENT",
            _ => "MATERIAL_NUM_INSUFFICIENT_01",
        };
        if (showTips)
            JxPopupWindow.ShowText(shortfall, item.m_name);
        return false;
    }

    /// <summary>
    /// White stays without colour markup, and an unknown quality gives an empty string.
    /// </summary>
    public static string GetStrByQuality(int quality) =>
        (ItemQuality)quality switch
        {
            ItemQuality.E_WHITE => Localization.Get("WHITE"),
            ItemQuality.E_GREEN => $"[009900]{Localization.Get("GREEN")}[-]",
            ItemQuality.E_BLUE => $"[004BFF]{Localization.Get("BLUE")}[-]",
            ItemQuality.E_PURPLE => $"[fc57fa]{Localization.Get("PURPLE")}[-]",
            ItemQuality.E_ORANGE => $"[ffc954]{Localization.Get("ORANGE")}[-]",
            ItemQuality.E_RED => $"[ff4040]{Localization.Get("RED")}[-]",
            _ => "",
        };

    /// <summary>Fills a grid with what a tier asks of the others, met or not.</summary>
    public static void ShowPrerequisites(Grid grid, SceneObject pattern, int quality)
    {
        grid.Object.DestroyChildren();
        var needs = Items.GetMachineProgressInfoList(quality)?.QualityProgress ?? [];
        foreach (var need in needs.Where(need => need.preQuality > 0))
        {
            // A tier the server has not reported counts as -1, so even a need of 0 is unmet. With
            // 45 studied, a need of 60 is unmet and one of 45 is met.
            bool isMet = m_AllProgress.GetValueOrDefault(need.preQuality, -1) >= need.qualitySchedule;
            var row = grid.AddRow(pattern, $"{need.preQuality}");
            row.Child<Sprite>("tag").SpriteName = isMet ? "studyStateUnLock" : "studyStateLock";
            row.Child<Label>("value").Text = Localization.Format(
                isMet ? "NG_MACHINE_SKILL_LOCKTIPS_01" : "NG_MACHINE_SKILL_LOCKTIPS_02",
                GetStrByQuality(need.preQuality),
                need.qualitySchedule
            );
        }
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => m_AllProgress.Clear();
}
