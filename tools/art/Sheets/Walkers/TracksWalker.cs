using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The hero's machine for the snow: the round cabin on two wide rubber tracks. Each link that touches the ground stays where it is.</summary>
static class TracksWalker
{
    const int Walk = 8, Idle = 16, Stop = 10, Start = 12, Tap = 32;

    /// <summary>How far the tracks go in a frame: the game shows 24 steps a second at the most, and cruises at a hundred pixels.</summary>
    const int Step = 4;

    static readonly int[]
        walkRise = [0, 0, 1, 1, 0, 0, 1, 1], idleRise = [0, 0, 0, 0, 1, 1, 0, 0], stopRise = [0, -1, -1, -1, 0, 0, 1, 0, 0, 0],
        startRise = [0, 0, -1, -1, 0, 1, 1, 0, 0, 0, 1, 1], tapRise = [0, 0, 0, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, 0, 0, 0];

    static readonly WalkerStrips strips = new("tracks_walker", 72, 64);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Moves<Ride>(Paint, (Walk, i => new(i * Step, walkRise[i])), (Idle, i => new(0, idleRise[i % 8])), (Tap, i => new(i * RubberTrack.Link / (float)Tap, tapRise[i % 16])),
            (Start, Starting), (1, Stop, Stopping)),
        strips.Make("tracks_walker_cockpit", 1, (c, _) => Cabin.Inside(c, Box(-12, 30, 40, 40), head, 0, empty: true)),
        (strips with { Height = 84 }).Make("tracks_walker_board", 8, (c, i) => Parked(c, i / 7f)),
    ];

    /// <summary>The way that the tracks have gone, and how the hull is raised and tipped.</summary>
    readonly record struct Ride(float Way, int Rise, float Pitch = 0);

    static Ride Starting(int from, int frame) =>
        new(frame * Step, from == 0 && frame == 0 ? 1 : startRise[frame], 1.6f * MathF.Sin(MathF.PI * frame / Start));

    /// <summary>The nose dips, and the links give way by up to half of one until they lie as they do at rest.</summary>
    static Ride Stopping(int stop, int frame)
    {
        float from = stop * Step, rests = MathF.Round(from / RubberTrack.Link) * RubberTrack.Link;
        return new(float.Lerp(from, rests, Noise.Ease(Math.Min(1, frame / 6f))), stopRise[frame], -1.9f * MathF.Cos(frame * .75f) * (1 - frame / (Stop - 1f)));
    }

    static void Parked(Canvas c, float open)
    {
        var layers = new WalkerLayers(c);
        Tracks(layers, 0);
        Hull(layers.Hull, default, 0, open, empty: true);
        layers.Whole(c);
    }

    static void Paint(WalkerLayers layers, Ride ride)
    {
        (layers.Pitch, layers.Moved) = (ride.Pitch, (0, ride.Rise));
        Tracks(layers, ride.Way);
        Hull(layers.Hull, V(0, ride.Rise));
    }

    static void Tracks(WalkerLayers layers, float way)
    {
        RubberTrack.Paint(layers.Far, V(2, 1), -way - 5, -1);
        RubberTrack.Paint(layers.Near, V(0, 0), -way, 0);
    }

    static readonly Vector2 head = V(6, 41), hinge = V(-9, 40);

    static Form Dome(Vector2 rise, float less) => Pod(V(9, 39) + rise, 16 - less, 15.2f - less, 2.3f).And(Box(rise.X - 20, rise.Y + 32 + less, 60, 40));

    /// <summary>A square stern with its exhaust, a round dome over the pilot, wings above the tracks.</summary>
    public static void Hull(Canvas c, Vector2 rise, int beat = 0, float open = 0, bool empty = false)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        Form Rows(float low, float high) => Box(rise.X - 40, rise.Y + low, 80, high - low);
        Form Swung(Form form) => form.Turned(hinge + rise, open * 1.2f);

        c.Paint(Drum(rise.X - 19, rise.Y + 34, 4, 16), Ramp.Steel);
        c.Paint(Drum(rise.X - 20, rise.Y + 46, 6, 3), Ramp.Copper);
        Cabin.Jet(c, At(-16, 40));

        var hull = Pod(At(3, 36), 21, 17, 2.8f).And(Rows(10, 34).Or(Box(rise.X - 20, rise.Y + 10, 14, 60)));
        c.Paint(Box(-24, 14, 48, 8), Ramp.SteelDark);
        if (open == 0)
        {
            c.Paint(Dome(rise, 0), Ramp.Light, 0, Join.Deep);
            if (empty) Cabin.Pane(c, Dome(rise, 1.5f));
            else Cabin.Room(c, Dome(rise, 1.5f), head + rise, beat);
            Cabin.Shine(c, Dome(rise, 1.5f));
        }
        c.Paint(hull, WinterRamps.Signal, 0, Join.Deep);
        c.Paint(hull.And(Rows(10, 26)), Ramp.SteelDark, 0, Join.None);
        c.Paint(hull.And(Rows(26, 28)), Ramp.Ivory, 0, Join.None);
        c.Seam(At(4, 33), At(4, 28));
        c.Stamp(At(-13, 41), Ramp.Ivory, "..4..", "4.4.4", ".444.", "4.4.4", "..4..");
        if (open > 0)
        {
            c.Paint(Swung(Dome(rise, 0)), Ramp.Light, 0, Join.Deep);
            Cabin.Pane(c, Dome(rise, 1.5f), Swung);
            Cabin.Shine(c, Dome(rise, 1.5f), Swung);
        }
        c.Paint(Ball(At(18, 31), 3.4f), Ramp.Steel, 0, Join.Deep);
        c.Light(At(19, 31), 2.1f, Ramp.Amber, .8f);

        var wing = V(0, 21) + rise;
        c.Paint(Slab(wing + V(-33, -3), wing + V(-28, 3), wing + V(27, 3), wing + V(33, -3), wing + V(30, -3), wing + V(26, 0), wing + V(-27, 0), wing + V(-30, -3)), Ramp.Light, 0, Join.Deep);
    }
}
