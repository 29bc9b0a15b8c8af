/*
 * Runs two overlapping timelines on a drop's icon: Pop scales it up, back and down, while Fly
 * starts 0.6 s in and moves it to the target. Arrive ends both by destroying the icon, then
 * broadcasts what arrived and how many.
 */
namespace Fernreach.Client.Items.Chests;

/// <summary>Pops a drop's icon, flies it to its counter and announces it there.</summary>
public class JxDroppingItemPickUpAnim : Component
{
    private const float PopSeconds = 0.3f;
    private const float SettleSeconds = 0.15f;
    private const float ShrinkStart = 0.9f;
    private const float ShrinkSeconds = 0.5f;
    private const float FlightStart = 0.6f;
    private const float Speed = 1500;
    private const float Acceleration = 200;

    private Vector3 m_targetPos;
    private ItemMsg m_itemInfo = new();

    public static void Create(SceneObject icon, ItemMsg itemInfo, Vector3 target) =>
        icon.Add<JxDroppingItemPickUpAnim>(flight => (flight.m_itemInfo, flight.m_targetPos) = (itemInfo, target));

    protected override void OnCreate()
    {
        StartRoutine(Pop);
        CallLater(Fly, FlightStart);
    }

    private static Vector3 Flat(float scale) => new(scale, scale, 1);

    private IEnumerator Pop()
    {
        Object.LocalScale = Flat(0.3f);
        Object.TweenScale(Flat(1.2f), PopSeconds, Ease.InOut);
        yield return Wait.RealSeconds(PopSeconds);
        Object.TweenScale(Flat(1), SettleSeconds, Ease.Linear);
        // Counted from the end of the pop: 0.3 s plus this wait of 0.6 s starts the shrinking at
        // 0.9 s. The settling tween, over at 0.45 s, is finished by then, so the two never scale
        // the icon together.
        yield return Wait.RealSeconds(ShrinkStart - PopSeconds);
        Object.TweenScale(Flat(0.2f), ShrinkSeconds, Ease.Linear);
    }

    private void Fly() => JxMoveTowards.Create(Object, Speed, Acceleration, m_targetPos, Arrive);

    private void Arrive(SceneObject icon)
    {
        icon.Destroy();
        var kind =
            m_itemInfo.itemId == (int)ItemId.E_GOLD
                ? JxBattleDroppingItem.DroppingType.E_GOLD
                : JxBattleDroppingItem.DroppingType.E_ITEM;
        Messenger.Broadcast(JxMacro.CST_BATTLE_REWARD_ITEM, kind, m_itemInfo.itemCount);
    }
}
