namespace Fernreach.Client.Battle.Hud;

/// <summary>The numbers and words that pop up over one unit.</summary>
public class JxBattleHudText : RisingText
{
    /// <summary>How much larger than their nominal size digits are drawn.</summary>
    private const float DigitScale = 2.5f;
    private const float LastNumberSeconds = 1.5f;

    /// <summary>The seconds between two strikes of a volley at most. The next attacker takes longer.</summary>
    private const float LongestPause = 0.5f;

    private static readonly TextStyle RedFont = new(
        Color.FromRgb(0xFFEE9A),
        Color.FromRgb(0xFF8A4C),
        Color.FromRgb(0x24303F)
    );
    private static readonly TextStyle GreenFont = new(
        Color.FromRgb(0xE4FFD0),
        Color.FromRgb(0x5FD873),
        Color.FromRgb(0x16414B)
    );

    private readonly List<NumberControl> m_ControlList = [];
    private int m_numberFontSize,
        m_gridWidth;
    private float m_up;
    private (string Letter, float Time) _lastWord;

    public void SetFontSize(int numberFontSize, int otherFontSize, float upValue, int gridWitdh) =>
        (m_numberFontSize, FontSize, m_up, m_gridWidth) = (numberFontSize, otherFontSize, upValue, gridWitdh);

    /// <param name="obj">A number, or the letter that stands for a word.</param>
    public void ShowCurText(object obj, float stayDuration, BattleFontType type)
    {
        string text = $"{obj}";
        if (type == BattleFontType.F_OTHER_FONT)
            ShowWord(text, stayDuration);
        else if (type is BattleFontType.F_GREEN_FONT or BattleFontType.F_RED_FONT)
            CreateNumberLabel(type == BattleFontType.F_GREEN_FONT || text == "0" ? GreenFont : RedFont, text);
    }

    protected override void OnCreate() => this.WhileAlive.Add<bool>(JxMacro.CST_BATTLE_FINISHED, BattleFinished);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var control in m_ControlList)
            control.F_Update();
    }

    // The last blow ends the battle at once, and its number should still be read.
    private void BattleFinished(bool isLost) => CallLater(() => Object.SetActive(false), LastNumberSeconds);

    /// <summary>The strikes of a volley share one word.</summary>
    private void ShowWord(string letter, float stayDuration)
    {
        if (letter != _lastWord.Letter || Clock.Time > _lastWord.Time + LongestPause)
            Add(JxLocalization.Get($"BATTLE_WORD_{letter}"), Color.White, stayDuration);
        _lastWord = (letter, Clock.Time);
    }

    private void CreateNumberLabel(TextStyle font, string str)
    {
        var control = m_ControlList.Find(control => control.m_IsFinish);
        if (control is null)
            m_ControlList.Add(control = new(this, m_ControlList.Count));
        control.F_SetMode(font, str);
    }

    /// <summary>One number: its digits rise together, bounce one after another and vanish. It is then used again.</summary>
    /// <param name="place">
    /// Each has a place of its own, because the strikes of a volley land together: the first is in the middle, and the
    /// others are in pairs below it.
    /// </param>
    private sealed class NumberControl(JxBattleHudText owner, int place)
    {
        private const float Bounce = 0.25f;

        private const float RiseSeconds = 0.5f,
            HopSeconds = 0.8f,
            SecondsPerDigit = 0.2f,
            RestSeconds = 0.25f;
        private const float RowSpacing = 1;

        /// <summary>How far the numbers of a pair are from the middle, in digits.</summary>
        private const float PairOffset = 2.3f;

        private enum enAniStage
        {
            Rise,
            Sin,
            Wait,
        }

        private readonly SceneObject m_Grid = new("test", owner.Object) { Layer = owner.Object.Layer };
        private readonly List<Label> m_LabelControls = [];
        private float m_StartTime,
            m_MoveTime;
        private enAniStage m_Stage;

        public bool m_IsFinish { get; private set; } = true;

        public void F_SetMode(TextStyle font, string str)
        {
            while (m_LabelControls.Count < str.Length)
                m_LabelControls.Add(new SceneObject("Digit", m_Grid) { Layer = m_Grid.Layer }.Add<Label>());
            foreach (var (index, label) in m_LabelControls.Take(str.Length).Index())
            {
                (label.Text, label.FontSize, label.Style, label.Overflow) = (
                    $"{str[index]}",
                    owner.m_numberFontSize * DigitScale,
                    font,
                    TextOverflow.Grow
                );
                label.Object.LocalPosition = new((index - (str.Length - 1) / 2f) * owner.m_gridWidth, 0, 0);
                label.Object.LocalScale = Vector3.Zero;
                label.SetActive(true);
            }
            // The number comes to rest below the place where words appear.
            int row = (place + 1) / 2;
            float drop = owner.FontSize + row * RowSpacing * owner.m_numberFontSize * DigitScale;
            float side = row == 0 ? 0 : PairOffset * (place % 2 == 0 ? 1 : -1);
            m_Grid.LocalPosition = new(side * owner.m_gridWidth, -owner.m_up / m_Grid.WorldScale.Y - drop, 0);
            m_IsFinish = false;
            Begin(enAniStage.Rise, RiseSeconds);
        }

        public void F_Update()
        {
            if (m_IsFinish)
                return;
            float elapsed = Clock.Time - m_StartTime,
                progress = elapsed / m_MoveTime;
            switch (m_Stage)
            {
                case enAniStage.Rise:
                    foreach (var label in m_LabelControls)
                        Pose(label, owner.m_up * Maths.Clamp01(progress), Maths.Clamp01(progress));
                    if (progress >= 1)
                        Begin(enAniStage.Sin, HopSeconds);
                    break;
                case enAniStage.Sin:
                    foreach (var (index, label) in m_LabelControls.Index())
                    {
                        float hop = Bounce * MathF.Sin(MathF.PI * Maths.Clamp01(progress - 0.1f * (index + 1)));
                        Pose(label, owner.m_up + hop, 1 + hop);
                    }
                    if (elapsed > m_MoveTime + SecondsPerDigit * m_LabelControls.Count)
                        Begin(enAniStage.Wait, RestSeconds);
                    break;
                case enAniStage.Wait when progress >= 1:
                    m_LabelControls.ForEach(label => label.SetActive(false));
                    m_IsFinish = true;
                    break;
            }
        }

        private void Begin(enAniStage stage, float seconds) =>
            (m_Stage, m_StartTime, m_MoveTime) = (stage, Clock.Time, seconds);

        private void Pose(Label label, float metresUp, float scale) =>
            (label.Object.LocalPosition, label.Object.LocalScale) = (
                label.Object.LocalPosition.WithY(metresUp / m_Grid.WorldScale.Y),
                new(scale)
            );
    }
}
