namespace Tarnwel;

/// <summary>The titan stand's buttons, and the list of damages that one of them drops down.</summary>
[NotSaved("панель разработчика")]
public sealed class TitanStandPanel : Component
{
    const int ORDER = 11;

    /// <summary>Entries of the list: 0, 10, … 90 percent of damage.</summary>
    const int DAMAGES = 10;

    /// <summary>Minimum pixels from the screen's upper edge, and from the cheat bar, to the buttons.</summary>
    const float TOP = 44, BELOW_BAR = 8;

    static readonly Color ON = new(0.12f, 0.32f, 0.42f, 0.95f);

    readonly List<(Image Back, Func<bool> Lit)> buttons = [];
    TitanStand stand;
    UiObject canvas, list;
    UiRow row;

    /// <summary>Text of the button that drops the list down: the damage of the titan in use.</summary>
    Label damageText;

    public void Init(TitanStand titans)
    {
        stand = titans;
        var top = Canvas.Make("canvas", ORDER, Object);
        (top.Scaling, top.Match) = (CanvasScaling.WithScreen, 0.5f);
        canvas = (UiObject)top.Object;
        row = UiRow.Make(canvas, "titan");
        Add("Замедление ×¼", () => stand.Slow = !stand.Slow, () => stand.Slow);
        Add("Прогон", () => stand.Demo = !stand.Demo, () => stand.Demo);
        Add("Пушка", stand.FireCannon);
        Add("Залп", stand.FireSalvo);
        Add("Шахта", stand.PlayHatch, () => stand.HatchBusy);
        Add("Сесть в Титана", stand.SitNow, () => stand.Piloted);
        Add("Взорвать", stand.Blow, () => stand.BlastRuns);
        damageText = Add(DamageText(0, open: false), () => list.Active = !list.Active, () => list.Active,
            fits: DamageText(0.9f, open: false));
        MakeList(damageText.Box.Parent as UiObject);
        canvas.Active = false;
    }

    /// <param name="fits">Other texts that the button will show, and has room for.</param>
    Label Add(string label, Action press, Func<bool> lit = null, params string[] fits)
    {
        var (back, text) = row.Add(label, press, fits);
        buttons.Add((back, lit ?? (static () => false)));
        return text;
    }

    static string DamageText(float damage, bool open) =>
        TextPool.Of($"Урон {Maths.RoundInt(damage * 100)}  {(open ? '-' : '+')}");

    void MakeList(UiObject under)
    {
        list = new("list", under);
        SettingsMenu.At(list, Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.Zero);
        for (int i = 0; i < DAMAGES; i++)
        {
            float share = i / (float)DAMAGES;
            var at = new Vector2(0, -(UiRow.H + UiRow.GAP) * i - UiRow.GAP);
            var back = row.AddLoose(list, at, under.Size.X, TextPool.Of($"{i * 10}"), () =>
            {
                stand.SetDamage(share);
                list.Active = false;
            });
            buttons.Add((back, () => stand.IsStartDamage(share)));
        }
        list.Active = false;
    }

    protected override void OnFrame()
    {
        canvas.Active = stand.IsOpen;
        if (!stand.IsOpen) return;
        row.Place(-Math.Max(TOP, CheatBar.Bottom + BELOW_BAR));
        damageText.Text = DamageText(stand.Damage, list.Active);
        foreach (var (back, lit) in buttons) back.Color = lit() ? ON : UiRow.BACK;
    }
}
