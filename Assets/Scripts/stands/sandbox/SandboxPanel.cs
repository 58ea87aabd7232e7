namespace Tarnwel;

/// <summary>The test ground's buttons: what can be put there, its tools, and orders for the thing that is picked.</summary>
public sealed class SandboxPanel : StandPanel
{
    /// <summary>
    /// Side of a button, the gap between two, what is added to it between two groups, and the step from row to row.
    /// </summary>
    const float SIZE = 17, GAP = 4, BLOCK_GAP = 13, ROW_STEP = 23;

    /// <summary>Least distance from the screen's top to the first row, the tip's width, and the least factor on all sizes.</summary>
    const float TOP = 44, TIP_W = 360, LEAST_SCALE = 0.3f;

    /// <summary>Most buttons in a row of the open group's things.</summary>
    const int ROW_SEATS = 14;

    /// <summary>A place in a row of the panel: a button, or a space between two. It has nothing to do with players' seats.</summary>
    sealed record Seat(Action<UiObject, Color> Icon, Action Click, string Tip, Func<bool> On = null, Color? Tint = null)
    {
        public static readonly Seat Space = new(Icon: null, Click: null, Tip: null);
        public float Width => this == Space ? BLOCK_GAP : SIZE + GAP;
    }

    Sandbox box;

    /// <summary>The group whose things are offered; null while none is open.</summary>
    SandboxKit.Group open;

    /// <summary>The thing whose orders are offered; null without one.</summary>
    Entity ordered;

    public void Init(Sandbox sandbox)
    {
        box = sandbox;
        Begin(TOP, TIP_W);
        box.Changed += Build;
        Build();
    }

    protected override void OnGone() => box?.Changed -= Build;

    void Build()
    {
        Empty();
        ordered = box.Picked;
        if (!box.IsOpen)
        {
            open = null;
            return;
        }
        int line = 0;
        Lay([.. SandboxKit.Groups.Select(GroupSeat), Seat.Space, .. Tools()], line++);
        foreach (var items in (open?.Items ?? []).Chunk(ROW_SEATS))
            Lay([.. items.Select(item => new Seat(item.Icon, () => box.Put(item), "Поставить: " + item.Title))], line++);
        if (ordered is { } picked) Lay([.. SandboxKit.Orders(picked).Select(order => OrderSeat(order, picked))], line);
    }

    Seat GroupSeat(SandboxKit.Group group) => new(group.Icon, () =>
    {
        open = open == group ? null : group;
        Build();
    }, group.Title + ": что поставить", () => open == group);

    Seat OrderSeat(SandboxKit.Order order, Entity picked) => new(order.Icon, () =>
    {
        order.Do();
        box.Deselect();
    }, $"{order.Title} — {SandboxKit.NameOf(picked)}", Tint: CheatIcons.PASTEL_ORANGE);

    Seat[] Tools()
    {
        var walker = World.I.hero.Alive()?.Kind ?? WalkerKind.Start;
        return
        [
            new(CheatIcons.Frame(walker.Sheet.Prefix + "_idle", 0), box.ToggleHero, "Позвать героя на площадку",
                () => box.HeroHere),
            new(CheatIcons.Guide, () => box.Labels = !box.Labels, "Подписи поверх вещей: кто это и чем занят", () => box.Labels),
            new(CheatIcons.Money, PayBeam, "Оплатить в один клик: то, на что отвечает антенна"),
            new(CheatIcons.Restart, box.Clear, "Перезапустить: убрать всё и начать заново"),
            new(CheatIcons.Play, box.RestartWindow, "Открыть окно полигона заново, на этом же наборе"),
        ];
    }

    void Lay(Seat[] seats, int line)
    {
        float width = seats.Sum(static seat => seat.Width) - GAP, x = 0;
        var row = Row("row" + line, line * ROW_STEP, new(width, SIZE));
        foreach (var seat in seats)
        {
            if (seat != Seat.Space) Button(row, x, SIZE, seat.Icon, seat.Click, seat.On, seat.Tip, seat.Tint);
            x += seat.Width;
        }
    }

    /// <summary>Pays in full what the beam is aimed at, or else the thing that is picked.</summary>
    void PayBeam() => World.FastPay(World.I.BeamCandidate.Alive() is { } aimed && aimed.CanAccept() ? aimed : box.Picked);

    protected override float RowScale => Math.Max(GameConfig.I.game.cheatScale, LEAST_SCALE);

    protected override void OnFrame()
    {
        base.OnFrame();
        // Hidden while a player is in the factory's screen: he could remove the factory in which he is.
        Rows.Active = !World.I.InScreen;
        if (ordered != box.Picked) Build();
    }
}
