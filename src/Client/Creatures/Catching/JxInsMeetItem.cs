/*
 * Shows a creature that can be met nearby, with tips on when it appears, and leads the player to
 * it. Init fills the row, and may be called again on the same row for another creature.
 * SetPetProbabilityTip lights the tips that hold at the current hour and weather, and InitDis
 * fills in the distance separately. What a tap does depends on m_IsMainUIIcon: walk at once, or
 * first ask to put out the incense.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>A row about a creature that can be met nearby, and when. A tap walks the player to its grass.</summary>
public sealed class JxInsMeetItem : Component
{
    /// <summary>
    /// Both ends belong to the day: 6 and 18 are day, 19 and 5 are night.
    /// </summary>
    private const int FirstDayHour = 6,
        LastDayHour = 18,
        HighestPlainRarity = 3;

    /// <summary>
    /// Nearest band first. The six colours match the five bounds in InitDis plus the band beyond
    /// them, so the two arrays must change together.
    /// </summary>
    private static readonly Color[] BandColors =
    [
        new(0.678f, 1, 0.482f),
        new(0.419f, 0.901f, 0.321f),
        new(0.847f, 0.839f, 0.2f),
        new(0.905f, 0.639f, 0.058f),
        new(0.992f, 0.454f, 0.682f),
        new(0.988f, 0.176f, 0.407f),
    ];

    /// <summary>Shown for rare creatures.</summary>
    public SceneObject? m_UIEffectObj;

    [Bound]
    private JxUICharacterBaseSlot m_IconItem = null!;

    [Bound]
    private Label m_LbName = null!,
        m_WeatherTips01 = null!,
        m_WeatherTips02 = null!;
    private bool m_IsMainUIIcon;

    /// <summary>
    /// Null until Init receives a creature. The click handler relies on it, and is attached after
    /// it is set.
    /// </summary>
    public IncensePet? GetCurData { get; private set; }

    /// <summary>The text key that says at what time of day a creature shows, and whether that is by day or by night.</summary>
    public static (string Key, bool? ByDay) TimeTip(float day, float night) =>
        night == 0 ? ("Catch_TimeTips_3", true)
        : day == 0 ? ("Catch_TimeTips_2", false)
        : day == night ? ("Catch_TimeTips_4", null)
        : night < day ? ("Catch_TimeTips_1", true)
        : ("Catch_TimeTips_0", false);

    /// <param name="isMainUIIcon">The row is on the main screen, not in the incense window.</param>
    public void Init(IncensePet? petInfo, bool isMainUIIcon)
    {
        // Null leaves the row as it was, including its earlier creature and click handler.
        if (petInfo == null)
            return;
        m_IsMainUIIcon = isMainUIIcon;
        if (JxSceneDataMgr.SharedInstance.GetAppearSpecialPet(petInfo.enemyId) is { } appearance)
            SetPetProbabilityTip(appearance.m_appearWeight);
        // Compares with the creature shown before, so it must run before GetCurData is replaced
        // below. The same enemyId skips redrawing the icon and name; on the first call the left
        // side is null and they are drawn.
        if (GetCurData?.enemyId != petInfo.enemyId)
        {
            WildCreature.Show(petInfo.petId, m_IconItem, m_LbName);
            m_IconItem.HideRankIcon(true);
        }
        GetCurData = petInfo;
        var species = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(petInfo.petId);
        SetPetRankIcon(species);
        Object.Find("Distant")?.SetActive(false);
        if (!isMainUIIcon)
        {
            Object.Child<Label>("Time").Text = $"{petInfo.beginTime}~{petInfo.endTime}";
            SetPetElement(species);
        }
        this.OnClick(CurPetClick);
    }

    public void SetPetProbabilityTip(int appearWeightId)
    {
        var scenes = JxSceneDataMgr.SharedInstance;
        if (scenes.GetLocalWeatherAppearWeightInfo(appearWeightId) is not { } weights)
        {
            Log.Error($"There is no table {appearWeightId} of how often a creature appears.");
            return;
        }
        int hour = UIWeatherMgr.GetCurrentHour();
        // A negative hour cannot be placed in day or night, so both tips keep their earlier text.
        if (hour < 0)
            return;
        // Weights of 30 by day and 10 by night give Catch_TimeTips_1 and true; 0 by night gives
        // Catch_TimeTips_3 and true. Equal weights above zero give null.
        var (key, byDay) = TimeTip(weights.m_dayWeight, weights.m_nightWeight);
        // Lit when the creature's time matches the present: a night creature at 22 compares false
        // with false and lights up. A null byDay equals neither, so a creature without a preferred
        // time stays unlit.
        ShowTip(m_WeatherTips01, Localization.Get(key), byDay == (hour is >= FirstDayHour and <= LastDayHour));
        // Type 0 ties the creature to no weather, so its tip is never lit. A type missing from the
        // weather table blanks the tip.
        if (weights.m_weatherType == 0)
            ShowTip(m_WeatherTips02, Localization.Get("Catch_TimeTips_5"), false);
        else if (scenes.GetLocalWeatherInfo(weights.m_weatherType) is { } weather)
            ShowTip(
                m_WeatherTips02,
                Localization.Format("Catch_TimeTips_6", weather.m_weatherName),
                weather.m_WeatherId == UIWeatherMgr.GetCurrentWeather()
            );
        else
            ShowTip(m_WeatherTips02, "", false);
    }

    /// <summary>
    /// A rarity of 3 leaves the effect off and 4 turns it on. An unknown species compares as null,
    /// which is false, so the effect is off.
    /// </summary>
    public void SetPetRankIcon(JxLocalCharacterInfo? species) =>
        m_UIEffectObj?.SetActive(species?.m_rare > HighestPlainRarity);

    /// <summary>Shows the upper bound of the distance's band, in the band's colour.</summary>
    public void InitDis(int dis)
    {
        var limits = JxPersonalityDataMgr.SharedInstance.Data.m_appearDisInfoList[0];
        float[] bounds =
        [
            limits.m_mostNearDistance,
            limits.m_moreNearDistance,
            limits.m_nearDistance,
            limits.m_middleDistance,
            limits.m_farDistance,
        ];
        // GetDistanType counts from 1 and must stay within 1 to 6 here. Type 2 becomes band 1 and
        // shows m_moreNearDistance in the second colour.
        int band = JxCharacterDataMgr.SharedInstance.GetDistanType(dis) - 1;
        // Type 6 becomes band 5, which has no bound of its own. It shows the last one,
        // m_farDistance, with the "greater" sign in place of "less".
        bool isBeyond = band == bounds.Length;
        var label = Object.Child<Label>("Distant/dis");
        (label.Text, label.Color) = ($"{bounds[isBeyond ? ^1 : band]}", BandColors[band]);
        if (dis >= limits.m_middleDistance)
            label.Effect = TextEffect.None;
        Object.Child<Sprite>("Distant/icon").SpriteName = isBeyond ? "NG_redpoint" : "NG_yellowpoint";
        Object.Child("Distant/less").SetActive(!isBeyond);
        Object.Child("Distant/greater").SetActive(isBeyond);
    }

    [Unused]
    public void SetBgByQuality(int quality)
    {
        // Each grade is the lowest quality of its group, which completes the sprite's name: 5
        // gives 4 and 12 gives 11. Below 2 or above 21 it is 1.
        int grade = quality switch
        {
            2 or 3 => 2,
            >= 4 and <= 6 => 4,
            >= 7 and <= 10 => 7,
            >= 11 and <= 15 => 11,
            >= 16 and <= 21 => 16,
            _ => 1,
        };
        m_IconItem.Object.Child<Sprite>("BgSprite1").SpriteName = $"quality_bg_{grade}";
    }

    private static void ShowTip(Label tip, string text, bool appliesNow)
    {
        tip.Text = text;
        tip.Object.Child("effect").SetActive(appliesNow);
    }

    private void SetPetElement(JxLocalCharacterInfo? species)
    {
        // An unknown species gives -1 twice, which hides both sprites.
        int[] elements = [species?.m_elementType1 ?? -1, species?.m_elementType2 ?? -1];
        foreach (var (index, element) in elements.Index())
        {
            var sprite = Object.Child<Sprite>($"ElementSet/ElementType{index + 1}/TypeSprite");
            // The second element also depends on the first, so the second sprite does not appear
            // alone.
            sprite.Object.IsActive = element >= 0 && elements[0] >= 0;
            if (sprite.Object.IsActive)
                sprite.ShowElement(element);
        }
    }

    private void CurPetClick()
    {
        // Copied before the question opens, so consent leads to the creature that was tapped even
        // if Init gives the row another one meanwhile.
        int enemyId = GetCurData!.enemyId;
        if (m_IsMainUIIcon)
        {
            if (!HurtTeam.Stops(enemyId))
                Walk();
            return;
        }
        if (!JxMainPlayerController.MayGo())
            return;
        JxQueryWindow.Ask("DO_PUT_OUT", Localization.Get("INSCENSE_CLOSE_TIP1"), () =>
        {
            // The window closes and the request to end the incense goes out before the walk, which
            // does not wait for the reply here.
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_INSCENSE_WIN);
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_CLOSE_1466, 0);
            Walk();
        });

        void Walk() => JxMainPlayerController.SharedInstance?.MoveToAppearGrassArea(enemyId);
    }
}
