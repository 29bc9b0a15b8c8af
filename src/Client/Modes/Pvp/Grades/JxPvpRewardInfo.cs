/*
 * Shows a grade's icon and name with a monthly and a daily card that overlap. Each card is a
 * RewardInfo that reports a tap through its callback to SetRewardSelect, which brings it forward
 * and sends the other back. The constructor puts the monthly card in front; the goods are filled
 * in later, whichever card is in front by then.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>A grade's rewards in <see cref="JxPvpExplain"/>: two cards, of which a tap brings either to the front.</summary>
public sealed class JxPvpRewardInfo
{
    private const int Monthly = 0,
        Daily = 1;
    private const int FrontDepth = 101,
        BackDepth = 100;

    private static readonly Vector3 Front = new(98.9f, 14.1f, 0),
        Back = new(136, -27.4f, 0);

    private readonly RewardInfo[] m_RewardArray;
    private readonly Sprite m_LevelIcon;
    private readonly Label m_LevelName;

    public JxPvpRewardInfo(SceneObject panel)
    {
        m_RewardArray = [Card(Monthly, "MONTHLY_BONUS"), Card(Daily, "DAY_BONUS")];
        m_LevelIcon = panel.Child<Sprite>("Levvel_Icon/Sprite_Level");
        m_LevelName = panel.Child<Label>("Levvel_Icon/Name");
        // Moves both cards, so it can only run once the array is filled.
        SetRewardSelect(Monthly);

        RewardInfo Card(int index, string titleKey) =>
            new(panel.Child($"Level_Reward/Reward_{index}"), titleKey, () => SetRewardSelect(index));
    }

    public void SetRewardInfo(LadderGrade grade) =>
        (m_LevelIcon.SpriteName, m_LevelName.Text) = (PvpViews.BadgeOf(grade.Level), grade.Name);

    /// <summary>
    /// The daily drop comes first in the parameters but second in the array, and both are plain
    /// integers, so a swap would go unnoticed by the compiler.
    /// </summary>
    public void F_SetRewardGoods(int dailyDropId, int monthDropId)
    {
        m_RewardArray[Monthly].F_SetRewardGoods(monthDropId);
        m_RewardArray[Daily].F_SetRewardGoods(dailyDropId);
    }

    public void SetRewardSelect(int index)
    {
        m_RewardArray[index].F_MoveTo(Front, 1, FrontDepth);
        // The other card is 1 - index, that is 1 for 0 and 0 for 1, so the index must be one of
        // these two.
        m_RewardArray[1 - index].F_MoveTo(Back, 0.5f, BackDepth);
    }

    public sealed class RewardInfo
    {
        private const int GoodsPlaces = 3;
        private const float SwapSeconds = 0.5f;

        private readonly SceneObject m_SelfObj;

        public RewardInfo(SceneObject card, string titleKey, Action onClick)
        {
            m_SelfObj = card;
            card.Child<Label>("Label").Key = titleKey;
            card.Child("Sprite_btn").OnClick(onClick);
        }

        public void F_SetRewardGoods(int dropId)
        {
            // Goods beyond the third are not shown. With fewer, the remaining places are left as
            // they are.
            foreach (var (place, stack) in PvpViews.GoodsOf(dropId).Take(GoodsPlaces).Index())
                JxRegnRun.Create(m_SelfObj.Child($"Goods/Good_{place}"), stack);
        }

        public void F_MoveTo(Vector3 position, float alpha, int depth)
        {
            m_SelfObj.TweenPosition(position, SwapSeconds, Ease.InOut);
            m_SelfObj.TweenAlpha(alpha, SwapSeconds);
            // The depth changes at once, while position and alpha take half a second to follow.
            m_SelfObj.Require<Panel>().Depth = depth;
            // The depth also tells whether the card is selected, so the front card must be given
            // exactly FrontDepth.
            m_SelfObj.Child("Sprite_select").SetActive(depth == FrontDepth);
        }
    }
}
