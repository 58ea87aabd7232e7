/*
 * Holds one height per animation frame, so that a frame's number is also its index in the sheet's
 * table. Each table is therefore as long as the count that Frames gives for its sheet, and a sheet
 * that gains or loses frames needs its table written anew. Heights are measured from the ground
 * and match RimY, 22, when he stands; a change made here by hand is lost at the next run of the
 * tool.
 */
namespace Tarnwel;

// Pixels from the warlord's place up to the rim of his cap in each frame; below 0 while the rim is in the ground.
// Each table has the name of its sheet; RimCork goes on from cork_a into cork_b. RimLegs and RimCork: he digs
// himself out of the ground after his fall.
// Written from the poses by "dotnet run --project tools/art -- tables".
public static partial class WarlordData
{
    /// <summary>
    /// Sinks by one pixel twice, in frames 3 to 5 and 11 to 13.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimIdle =
    [
        22, 22, 22, 21, 21, 21, 22, 22, 22, 22, 22, 21, 21, 21, 22, 22,
    ];

    /// <summary>
    /// Eight frames of the cycle with two dips, then the frame at rest, at RimY.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimWalk =
    [
        22, 21, 21, 22, 22, 21, 21, 22, 22,
    ];

    [Lasting(Because.CATALOG)] public static readonly float[] RimRun =
    [
        21, 21, 20, 20, 20, 20, 20, 21, 21, 21, 21, 20, 20, 20, 20, 21,
    ];

    /// <summary>
    /// Rises from the run's 21 to the standing 22 at frame 5.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimRunstop =
    [
        21, 21, 21, 21, 21, 22, 22, 22, 22, 22,
    ];

    /// <summary>
    /// Stays at 22 through frame 15, then climbs to 41, the height that RimJelly keeps.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimTransform =
    [
        22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22,
        22, 22.05f, 22.49f, 23.32f, 24.46f, 25.87f, 27.47f, 29.22f, 31.04f, 32.87f, 34.66f, 36.34f, 37.85f, 39.14f, 40.13f,
        40.77f, 41,
    ];

    /// <summary>
    /// JellyTrail * JellyPhase = 80 equal entries: neither trail nor phase moves the rim.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimJelly =
    [
        41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41,
        41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41,
        41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41, 41,
        41, 41,
    ];

    /// <summary>
    /// The first SaluteN frames rise from 22 past 50 and settle there; the other 16 hold 50.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimSalute =
    [
        22, 22, 22.47f, 23.65f, 25.43f, 27.69f, 30.3f, 33.15f, 36.12f, 39.08f, 42.4f, 45.61f, 48.12f, 49.72f, 50.34f,
        50, 50, 50, 50, 50, 50, 50, 50, 50, 50, 50, 50, 50, 50, 50,
        50, 50,
    ];

    /// <summary>
    /// Two steps of MarchStep frames, each dipping from 50 to 49 at its middle.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimMarch =
    [
        50, 49.85f, 49.5f, 49.14f, 49, 49.14f, 49.5f, 49.85f, 50, 49.85f, 49.5f, 49.14f, 49, 49.14f, 49.5f,
        49.85f,
    ];

    /// <summary>
    /// RimY + DeepBob = 22 - 24 = -2 throughout: only the legs move yet.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimLegs =
    [
        -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2,
        -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2,
        -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2,
        -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2, -2,
    ];

    /// <summary>
    /// Index 75 is frame 0 of cork_b. The rim creeps from -2 to 1 by frame 48, where CorkEvents has
    /// the Blast, and leaps to 18.27 in the next. It peaks at 44 in frame 59 and is back at 20 in
    /// frame 71, when the legs are planted. The jitter from frame 142 on coincides with the Crumbs.
    /// </summary>
    [Lasting(Because.CATALOG)] public static readonly float[] RimCork =
    [
        -2, -2, -1.99f, -1.97f, -1.95f, -1.91f, -1.88f, -1.83f, -1.78f, -1.73f, -1.67f, -1.6f, -1.54f, -1.46f, -1.39f,
        -1.31f, -1.23f, -1.14f, -1.06f, -0.97f, -0.88f, -0.78f, -0.69f, -0.6f, -0.5f, -0.41f, -0.32f, -0.23f, -0.13f, -0.04f,
        0.05f, 0.13f, 0.22f, 0.3f, 0.38f, 0.45f, 0.53f, 0.59f, 0.66f, 0.72f, 0.77f, 0.82f, 0.87f, 0.9f, 0.94f,
        0.96f, 0.98f, 0.99f, 1, 18.27f, 29.85f, 36.88f, 40.48f, 41.81f, 42, 42.2f, 42.7f, 43.29f, 43.79f, 44,
        43.83f, 43.33f, 42.5f, 41.33f, 39.83f, 38, 35.83f, 33.33f, 30.5f, 27.33f, 23.83f, 20, 19.37f, 17.99f, 17.41f,
        17.65f, 18.3f, 19.22f, 20.28f, 21.34f, 22.26f, 22.91f, 23.16f, 23.07f, 22.85f, 22.58f, 22.3f, 22.08f, 22, 22,
        22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22,
        22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22,
        22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22, 22,
        22, 22, 22, 22, 22, 22, 22, 20.93f, 22.93f, 21.2f, 21.33f, 22.53f, 21.6f, 21.73f, 22.13f,
    ];
}
