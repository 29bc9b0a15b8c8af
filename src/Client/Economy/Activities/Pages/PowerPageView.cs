/*
 * Builds the rows of the three meals each time Follow passes on a state of the activity. The times
 * come from the model, the claims made and allowed from the state.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class PowerPageViewUI(SceneObject page)
{
    public Grid PowerItemPos { get; } = page.Child<Grid>("node_power");
}

/// <summary>The three meals.</summary>
public sealed class PowerPageView : ActivityPageView
{
    private PowerPageViewUI powerPage => field ??= new(Object);

    protected override void OnEnable() => Follow(ViewPowerItemUpdate);

    /// <summary>
    /// meal counts from 0 for ClaimsOf but from 1 in the record: timeInDay_2 goes with ClaimsOf(1)
    /// and powerIndex 2.
    /// </summary>
    private void ViewPowerItemUpdate(ActivityStateClass powetStateClass) =>
        ShowRows<PowerItemView>(
            powerPage.PowerItemPos,
            new[] { Model.timeInDay_1, Model.timeInDay_2, Model.timeInDay_3 }.Select(
                (time, meal) =>
                    new PowerItem(
                        time,
                        meal + 1,
                        activityId,
                        powetStateClass.ClaimsOf(meal).Made,
                        powetStateClass.ClaimsOf(meal).Limit
                    )
            )
        );
}
