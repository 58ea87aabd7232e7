namespace Tarnwel;

// What happens to the ground in each frame while the warlord digs himself out.
public static partial class WarlordData
{
    /// <summary>
    /// What a frame does. Earth flies where a leg breaks through (Burst), in single grains while he tugs (Hop), where his head
    /// comes out (Head), as he pops out (Spray), and off the rim of his cap afterwards (Crumbs). Plant sets a leg down in a puff
    /// of dust, Blast is the pop itself, Spread pushes the piles aside, Land is his landing after it.
    /// </summary>
    public enum Kick { None, Burst, Plant, Head, Hop, Spray, Blast, Spread, Land, Crumbs }

    /// <param name="Frame">Frame of that part of his rise to which the event belongs, legs or cork, at 24 per second.</param>
    /// <param name="X">Pixels from the warlord's middle, positive to where he faces; only Burst and Plant use it.</param>
    /// <param name="N">Grains of earth that fly; a hop always throws one.</param>
    public readonly record struct Ev(int Frame, Kick Kind, int X = 0, int N = 0);

    /// <summary>While his legs come out of the ground, one by one.</summary>
    [Lasting(Because.CATALOG)] public static readonly Ev[] LegsEvents =
    [
        new( 2, Kick.Burst,  2, 18), new(16, Kick.Plant,  33),
        new(28, Kick.Burst, -2, 18), new(42, Kick.Plant, -30),
        new(54, Kick.Burst,  2, 18), new(68, Kick.Plant,  27),
        new(80, Kick.Burst, -2, 18), new(94, Kick.Plant, -25),
    ];

    /// <summary>While the legs pull the rest of him out, like a cork.</summary>
    [Lasting(Because.CATALOG)] public static readonly Ev[] CorkEvents =
    [
        .. Each(Kick.Hop, grains: 0, 0, 5, 10, 16, 20, 21, 24, 27, 28),
        new(30, Kick.Head, N: 30),
        .. Each(Kick.Hop, grains: 0, 30, 32, 34, 35, 36, 37, 38, 39, 40, 41, 42, 43, 44, 45, 46, 47),
        new(48, Kick.Spray, N: 40), new(48, Kick.Blast), new(48, Kick.Spread),
        new(71, Kick.Plant, -19), new(71, Kick.Plant, 22), new(71, Kick.Plant, -15), new(71, Kick.Plant, 17),
        new(72, Kick.Land),
        .. Each(Kick.Crumbs, grains: 2, 142, 143, 144, 145, 146, 147, 148, 149),
    ];

    /// <summary>How strongly the piles of earth shake in each frame until he pops out, as a factor of WarlordLanding.TREMBLE.</summary>
    [Lasting(Because.CATALOG)] public static readonly float[] CorkTremble =
    [
        0,     0,     0,     0.01f, 0,     0.03f, 0.01f, 0.04f, 0.06f, 0.01f, 0.13f, 0,     0.17f, 0.05f, 0.14f, 0.19f,
        0.05f, 0.33f, 0,     0.39f, 0.1f,  0.28f, 0.34f, 0.09f, 0.58f, 0,     0.64f, 0.14f, 0.45f, 0.49f, 0.15f, 0.81f,
        0,     0.88f, 0.17f, 0.61f, 0.6f,  0.21f, 1,     0,     1.07f, 0.18f, 0.75f, 0.66f, 0.27f, 1.1f,  0,     1.17f,
    ];

    static IEnumerable<Ev> Each(Kick kind, int grains, params int[] frames) =>
        frames.Select(frame => new Ev(frame, kind, N: grains));
}
