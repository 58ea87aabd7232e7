using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The hero's machine for the snow: the round cabin on two wide rubber tracks. Each link that touches the ground stays where it is.</summary>
static class TracksWalker
{
    const int Walk = 8, Idle = 16, Stop = 10, Start = 12, Tap = 32, Stride = 24;
    static readonly int[] walkRise = [0, 0, 1, 1, 0, 0, 1, 1], idleRise = [0, 0, 0, 0, 1, 1, 0, 0], stopRise = [0, -1, -1, -1, 0, 0, 1, 0, 0, 0], startRise = [0, 0, -1, -1, 0, 1, 1, 0, 0, 0, 1, 1];
    static readonly WalkerStrips strips = new("tracks_walker", 72, 64);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Of("walk", Walk, (l, i) => Paint(l, i, walkRise[i], 0)),
        .. strips.Of("idle", Idle, (l, i) => Paint(l, 0, idleRise[i % 8], 0)),
        .. strips.Of("tap", Tap, (l, i) => Paint(l, 0, 0, 0)),
        .. new[] { "up", "mid", "down" }.SelectMany((name, from) => strips.Of($"start_{name}", Start, (l, i) => Paint(l, i, from == 0 && i == 0 ? 1 : startRise[i], 0))),
        .. Enumerable.Range(0, Walk).SelectMany(stop => strips.Of($"stop_{stop:00}", Stop, (l, i) => Paint(l, stop, stopRise[i], 0))),
        strips.Make("tracks_walker_board", 8, (c, _) => Parked(c)),
    ];

    static void Parked(Canvas c)
    {
        var layers = new WalkerLayers(c);
        Paint(layers, 0, 0, 0);
        layers.Whole(c);
    }

    static void Paint(WalkerLayers layers, int step, int rise, float pitch)
    {
        (layers.Pitch, layers.Moved) = (pitch, (0, rise));
        WinterWalker.Track(layers.Far, V(2, 1), -step * Stride / Walk - 5, -1);
        WinterWalker.Track(layers.Near, V(0, 0), -step * Stride / Walk, 0);
        Hull(layers.Hull, V(0, rise));
    }

    static void Hull(Canvas c, Vector2 rise)
    {
        Vector2 At(float x, float y) => V(x, y) + rise;
        c.Paint(Pod(At(2, 37), 19, 17, 2.9f), Ramp.Winter.Signal, 0, Join.Deep);
        c.Paint(Pod(At(8, 41), 14, 12, 2.3f), Ramp.Light, 0, Join.Deep);
        c.Paint(Pod(At(8, 41), 12.5f, 10.5f, 2.3f).Flat(), Ramp.Walker.Pane, 0, Join.None);
    }
}
