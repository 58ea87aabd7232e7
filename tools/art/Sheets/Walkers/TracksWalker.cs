using static Tarnwel.Art.Form;
using static Tarnwel.TracksWalkerData;

namespace Tarnwel.Art;

/// <summary>
/// The hero's machine for the snow: a tractor on rubber tracks. Its hull rises as the game's <see cref="TracksWalkerData"/> says,
/// since pilot and pack ride on it.
/// </summary>
static class TracksWalker
{
    /// <summary>Frames of a shuffle in place.</summary>
    const int TapFrames = 32;

    /// <summary>
    /// Pixels that the tracks go in a frame. The game shows at most 24 frames of the walk per second, and the walker cruises at a
    /// hundred pixels per second.
    /// </summary>
    const int Step = 4;

    /// <summary>Height of the hull above its rest, in each frame of one half of the shuffle: it sinks.</summary>
    static readonly int[] tapRise = [0, 0, 0, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, 0, 0, 0];

    static readonly WalkerStrips strips = new("tracks_walker", 72, 76);

    public static readonly Sheet[] Sheets =
    [
        .. strips.Moves<Ride>(Paint, walk: (Walk, i => new(i * Step, WalkDy[i])), idle: (Idle, i => new(0, IdleDy[i])),
            tap: (TapFrames, i => new(i * RubberTrack.LinkLength / (float)TapFrames, tapRise[i % 16])),
            start: (StartLen, Starting), stop: (StopEvery, StopReal[0], Stopping)),
        strips.Make("tracks_walker_cockpit", frames: 1, (c, _) => TracksHull.Cockpit(c)),
        (strips with { Height = 88 }).Make("tracks_walker_board", frames: 8, (c, i) => Parked(c, i / 7f)),
    ];

    /// <summary>The way that the tracks have gone, and how the hull is raised and tipped (see WalkerLayers.Pitch).</summary>
    readonly record struct Ride(float Way, int Rise, float Pitch = 0);

    static Ride Starting(int from, int frame) =>
        new(frame * Step, StartDy[from][frame], 1.6f * MathF.Sin(MathF.PI * frame / StartLen));

    /// <summary>The nose dips, and the track rolls on or back by up to half a link until it lies as it does at rest.</summary>
    static Ride Stopping(int stop, int frame)
    {
        float from = stop * Step, rests = MathF.Round(from / RubberTrack.LinkLength) * RubberTrack.LinkLength;
        return new(float.Lerp(from, rests, Noise.Ease(Math.Min(1, frame / 6f))), StopDy[stop][frame],
            -1.9f * MathF.Cos(frame * .75f) * (1 - frame / (StopReal[stop] - 1f)));
    }

    static void Parked(Canvas c, float open)
    {
        var layers = new WalkerLayers(c);
        TracksHull.Parked(layers.Hull, open);
        RubberTrack.Paint(layers.Near, way: 0);
        layers.PaintAll(c);
    }

    static void Paint(WalkerLayers layers, Ride ride)
    {
        (layers.Pitch, layers.Middle, layers.Moved) = (ride.Pitch, 8, (0, ride.Rise));
        // The pennant flaps whenever the hull bounces.
        TracksHull.Driven(layers.Hull, V(0, ride.Rise), swing: ride.Pitch, beat: ride.Rise);
        RubberTrack.Paint(layers.Near, ride.Way);
    }
}
