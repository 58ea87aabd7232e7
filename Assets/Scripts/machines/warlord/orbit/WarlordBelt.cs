namespace Tarnwel;

/// <summary>
/// The belt with folded warlords in the platform's hull. When a visitor comes near or sits in the shuttle, and no warlord
/// is out yet, it lifts one through a chute to the deck and moves on by a cell.
/// </summary>
[NotSaved("лента воевод: живёт вместе с платформой")]
public sealed partial class WarlordBelt : Component
{
    /// <summary>
    /// Idle: the belt waits for a visitor. Wake: the shutter opens. Rise: a warlord is lifted to the deck. Shift: the shutter closes,
    /// and the belt moves on by a cell.
    /// </summary>
    enum State { Idle, Wake, Rise, Shift }

    /// <summary>Seconds of each state.</summary>
    const float WAKE = 0.6f, RISE = 0.9f, SHIFT = 1.2f;

    /// <summary>Seconds in which the shutter opens, at the end of Wake, or closes.</summary>
    const float SHUTTER = 0.3f;

    /// <summary>Seconds from the end of the rise until the shutter begins to close.</summary>
    const float SHUT_AFTER = 0.1f;

    OrbitalPlatform platform;
    SpriteRenderer rising;
    int warlordOrder;

    State state;
    float stateT;

    /// <summary>
    /// Number of cells by which the belt has moved on: one after each warlord that was lifted out. It also shifts the pulsing of
    /// the folded warlords' lights, so that each warlord goes on pulsing evenly in its next cell.
    /// </summary>
    int turns;

    /// <summary>World x at which warlords come out onto the deck.</summary>
    float IssueX => WorldX(ISSUE);

    /// <summary>How far the shutter is closed, 0 to 1.</summary>
    float Shut => state switch
    {
        State.Wake => 1 - Ease.Smooth((stateT - WAKE) / SHUTTER + 1),
        State.Rise => 0,
        State.Shift => Ease.Smooth((stateT - SHUT_AFTER) / SHUTTER),
        _ => 1,
    };

    /// <param name="order">Sorting order of the platform's hull; warlordOrder is that of a warlord on the deck.</param>
    public static void Attach(OrbitalPlatform platform, int order, int warlordOrder)
    {
        var belt = platform.Object.Add<WarlordBelt>();
        (belt.platform, belt.warlordOrder) = (platform, warlordOrder);
        belt.Build(order);
    }

    /// <summary>Puts a saved warlord back onto the deck.</summary>
    public static void RestoreNow(OrbitalPlatform platform, float x)
    {
        if (platform.Alive()?.Object.Get<WarlordBelt>() is { } belt)
            PlatformWarlord.Restore(World.I, platform, x, belt.warlordOrder);
    }

    /// <summary>World x of a column's left edge, and world y of a row's lower edge, of the platform's sheet.</summary>
    float WorldX(int column) => platform.Left + column;
    float RowBottom(int row) => platform.Bottom + SHEET_H - 1 - row;

    protected override void OnFrame()
    {
        var w = World.I;
        if (!w.Lives() || !platform.Lives()) return;
        using var orbit = World.Orbit(platform.DeckY);
        float before = stateT;
        stateT += Time.Delta;
        switch (state)
        {
            case State.Idle: AwaitVisitors(w); break;
            case State.Wake: Wake(before); break;
            case State.Rise: Rise(w); break;
            case State.Shift: Shift(before); break;
        }
        rising.Enabled = state == State.Rise;
        rising.Object.Position = new(IssueX, Maths.Smooth(RowBottom(FLOOR - 1), platform.DeckY, stateT / RISE));
        if (Seen) Paint(WorldTime.Now);
    }

    void Next(State s) => (state, stateT) = (s, 0);

    void AwaitVisitors(World w)
    {
        for (int seat = 0; seat < Seat.MAX && state == State.Idle; seat++)
            if (PlatformVisit.Of(seat) is { } visit) Await(w, visit);
    }

    /// <summary>
    /// Starts lifting a warlord when this visitor comes near or sits in the shuttle. One that was on the deck when the party was
    /// saved is put back there instead.
    /// </summary>
    void Await(World w, PlatformVisit visit)
    {
        if (w.WarlordLeftPlatform || PlatformWarlord.I.Lives()) return;
        if (visit.OnDeck && !float.IsNaN(w.WarlordDeckResume))
        {
            PlatformWarlord.Restore(w, platform, w.WarlordDeckResume, warlordOrder);
            w.WarlordDeckResume = float.NaN;
        }
        else if (visit.InShuttle || Near(IssueX) || visit.Bay != null && Near(visit.Bay.PodX)) Next(State.Wake);

        bool Near(float x) => visit.OnDeck && Math.Abs(visit.X - x) <= GameConfig.I.space.beltNear;
    }

    void Wake(float before)
    {
        SoundAt(WAKE - SHUTTER, before, "warlord_hatch_open");
        if (stateT < WAKE) return;
        Next(State.Rise);
        Sfx.At("warlord_belt_rise", IssueX);
    }

    void Rise(World w)
    {
        if (w.WarlordLeftPlatform) Next(State.Shift);
        else if (stateT >= RISE)
        {
            Sfx.At("warlord_belt_done", IssueX);
            PlatformWarlord.Emerge(w, platform, IssueX, warlordOrder);
            Next(State.Shift);
            Sfx.At("warlord_belt_turn", IssueX);
        }
    }

    void Shift(float before)
    {
        SoundAt(SHUT_AFTER, before, "warlord_hatch_close");
        if (stateT < SHIFT) return;
        turns++;
        Next(State.Idle);
    }

    /// <summary>Plays a sound in the one frame in which the state becomes this many seconds old.</summary>
    /// <param name="before">Age of the state in the frame before.</param>
    void SoundAt(float seconds, float before, string id)
    {
        if (before < seconds && stateT >= seconds) Sfx.At(id, IssueX);
    }
}
