namespace Tarnwel;

// The flakes in the air around the views.
public partial class GroundCover
{
    /// <summary>Share of flakes that fall in front of things and never strike them.</summary>
    protected const float PASS = 0.4f;

    /// <summary>
    /// Pixels beside a view over which flakes also appear, and pixels above or below it at which they are removed.
    /// </summary>
    protected const float SPAWN_PAD = 40;

    /// <summary>Pixels around a view that get flakes together with it, so that a shaking view needs no more of them.</summary>
    const float FILL_PAD = 20;

    /// <summary>Rate per second at which a blast's kick fades.</summary>
    const float KICK_DRAG = 1.6f;

    /// <summary>Height below which a flake is removed.</summary>
    const float LOST = -4;

    protected struct Flake
    {
        /// <summary>Place, and velocity that a blast has given the flake.</summary>
        public Vector2 P, Kick;

        /// <summary>Pixels per second that the flake sinks and sways, and the share of the wind that it takes.</summary>
        public float Vy, Sway, Carry;

        /// <summary>Where the flake is in its sway, in radians; its width in pixels; and its opacity.</summary>
        public float Phase, Size, A;

        /// <summary>True for a flake that falls in front of things and never strikes them.</summary>
        public bool Front;

        /// <summary>True for a flake that falls far behind things and never lies on the ground.</summary>
        public bool Far;

        /// <summary>Whether the flake is in the air; its slot is free otherwise.</summary>
        public bool On;

        /// <summary>Index of a pollen grain's colour.</summary>
        public int Tone;

        /// <summary>
        /// Twinkles per second of a pollen grain, and pixels above the ground at which it is gone (0 if it lands).
        /// </summary>
        public float Twinkle, MeltHeight;
    }

    protected Flake[] flakes;
    Outlines outlines;

    /// <summary>Index at which the search for a free flake begins.</summary>
    int nextFlake;

    /// <summary>The air around each view that has its flakes already.</summary>
    readonly List<Rect> filled = [];

    /// <summary>Flakes that are due in the air that views newly show.</summary>
    float refillDue;

    /// <summary>For each view, the part of a flake that is due from above and from the side.</summary>
    protected readonly float[] topDue = new float[Seat.MAX], sideDue = new float[Seat.MAX];

    /// <summary>How many flakes are in the air.</summary>
    public int Flying { get; private set; }

    /// <summary>Makes a new flake of the usual fall. The caller gives it its place.</summary>
    protected abstract Flake NewFlake();

    /// <summary>Puts a flake into the air; false when no more fit.</summary>
    protected bool Launch(in Flake flake, float x, float y)
    {
        if (Flying == flakes.Length) return false;
        while (flakes[nextFlake].On) nextFlake = (nextFlake + 1) % flakes.Length;
        flakes[nextFlake] = flake with { P = new(x, y), On = true };
        Flying++;
        return true;
    }

    /// <summary>Lets a flake of the usual fall begin at a place; false when no more fit into the air.</summary>
    protected virtual bool Begin(int view, float x, float y) => Launch(NewFlake(), x, y);

    /// <summary>Adds this frame's flakes above a view, and on the side from which the wind comes.</summary>
    /// <param name="each">Flakes for each pixel of width in this frame.</param>
    /// <param name="windSpeed">Pixels per second of the wind; above 0 to the right.</param>
    protected void AddFlakes(int v, float each, float windSpeed, float dt)
    {
        var view = Views[v];
        float lo = view.X - view.HalfW - SPAWN_PAD, hi = view.X + view.HalfW + SPAWN_PAD;
        if (!Clip(v, ref lo, ref hi, SPAWN_PAD)) return;
        for (topDue[v] += each * (hi - lo); topDue[v] >= 1; topDue[v]--)
        {
            if (Begin(v, Vary(lo, hi), RandomYAbove(view))) continue;
            topDue[v] = 0;
            break;
        }

        // The wind brings so many through the view's side that the air there is as full of flakes as elsewhere. They come one
        // after the other: in a long frame they would else fly in a column.
        var air = view.Air;
        if (Math.Abs(windSpeed) < 1 || air.H <= 0) return;
        for (sideDue[v] += each * air.H * Math.Abs(windSpeed) / settings.FallSpeed; sideDue[v] >= 1; sideDue[v]--)
        {
            float x = view.X - Maths.Side(windSpeed) * (view.HalfW + Vary(30, 50)) - Vary(0, 1) * windSpeed * dt;
            if (Begin(v, x, Vary(Math.Max(Top(x) + 1, air.Y), air.Top))) continue;
            sideDue[v] = 0;
            break;
        }
    }

    /// <summary>
    /// Returns how much of the fall there is at a view's height, from 1 on the ground to 0 far up. A single view may show both
    /// players.
    /// </summary>
    protected float FallShareIn(int view) =>
        Views.Length > 1 ? FlightCore.RainShare(world.SkyOf(view)) : world.RainShareHeard();

    /// <summary>Whether a flake may fall at x. Where less falls than elsewhere, chance decides.</summary>
    protected bool FallsAt(float x)
    {
        float share = FallShareAt(x);
        return share >= 1 || SharedRandom.Chance(share);
    }

    /// <summary>A random height just above a view. SPAWN_PAD or more above it, a flake would be removed at once.</summary>
    protected static float RandomYAbove(in View view) => view.Top + Vary(2, 30);

    /// <summary>
    /// Fills the air that the views newly show with flakes: that of a loaded party at once, later what a walk, a flight or a zoom
    /// brings into sight.
    /// </summary>
    /// <param name="rate">Flakes per second that fall over VIEW_WIDTH pixels.</param>
    protected void Refill(float rate)
    {
        int before = filled.Count;
        for (int v = 0; v < Views.Length; v++)
            if (rate * FallShareIn(v) is > 0 and var here && !Views[v].PlayerAway) filled.Add(FilledAround(Views[v].Air, here));
        filled.RemoveRange(0, before);
    }

    /// <summary>Returns the filled air that holds all of this air. If there is none, fills some more.</summary>
    Rect FilledAround(Rect air, float rate)
    {
        foreach (var box in filled)
            if (box.Covers(air.Min) && box.Covers(air.Max)) return box;
        var more = air.Grown(FILL_PAD);
        for (refillDue += more.W * more.H * rate / VIEW_WIDTH / settings.FallSpeed; refillDue >= 1; refillDue--)
        {
            Vector2 at = new(Vary(more.X, more.Right), Vary(more.Y, more.Top));
            if (!IsFilled(at) && at.Y > Top(at.X) && FallsAt(at.X) && !Launch(NewFlake(), at.X, at.Y)) break;
        }
        // Flakes that no longer fitted are dropped, not made later.
        refillDue = Math.Min(refillDue, 1);
        return more;
    }

    bool IsFilled(Vector2 at)
    {
        foreach (var box in filled)
            if (box.Contains(at)) return true;
        return false;
    }

    /// <summary>Moves all flakes, and lets them land.</summary>
    /// <param name="windSpeed">Pixels per second of the wind.</param>
    /// <param name="swayRate">Radians per second of a flake's sway.</param>
    protected void Fly(float dt, float windSpeed, float swayRate)
    {
        if (Flying == 0) return;
        float drag = Maths.Exp(-KICK_DRAG * dt), turn = swayRate * WorldTime.Now;
        foreach (ref var flake in flakes.AsSpan())
        {
            if (!flake.On) continue;
            float wasX = flake.P.X;
            flake.P.Y += (flake.Kick.Y - flake.Vy) * dt;
            flake.Kick *= drag;
            flake.P.X += (flake.Carry * windSpeed + flake.Sway * Maths.Sin(turn + flake.Phase) + flake.Kick.X) * dt;
            if (!Ends(flake, wasX, windSpeed)) continue;
            flake.On = false;
            Flying--;
        }
    }

    /// <summary>Whether a flake's flight is over. If it lands, it is added to the cover.</summary>
    bool Ends(in Flake flake, float wasX, float windSpeed)
    {
        var (x, y) = (flake.P.X, flake.P.Y);
        if (y < LOST || !Seen(flake.P, SEEN_PAD)) return true;
        if (flake.Far) return y <= 0;
        if (flake.MeltHeight > 0) return y <= Top(x) + flake.MeltHeight;
        if (!flake.Front && y < outlines.NearTop && HitSpan(flake, wasX, windSpeed)) return true;
        if (y > Top(x) || flake.Kick.Y >= flake.Vy) return false;
        AddOpen(x, flake.Size * flake.Size * settings.HeightPerPixel);
        return true;
    }

    /// <summary>
    /// Lets a flake land on the thing that it has struck; returns false if there is none. Off a roof it slides with the wind, off
    /// a wall to the side that it came from.
    /// </summary>
    bool HitSpan(in Flake flake, float wasX, float windSpeed)
    {
        foreach (ref readonly var thing in outlines.Near)
        {
            if (!thing.SolidAt(flake.P)) continue;

            // If the thing was already solid at the old x, the flake came from above, not from the side.
            bool roof = thing.SolidAt(new(wasX, flake.P.Y));
            int back = flake.P.X < wasX ? 1 : -1;
            Slide(thing, roof ? Maths.Side(windSpeed) : back, flake.Size * flake.Size * settings.HeightPerPixel);
            return true;
        }
        return false;
    }
}
