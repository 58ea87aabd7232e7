namespace Tarnwel;

/// <summary>
/// Puts the long scenes between walker and titan together, span by span. A span includes both its ends. Frames that no span names
/// keep 0, but for the pilot, who isn't shown then. <see cref="BoardingData.Scene"/> tells what the numbers mean.
/// </summary>
sealed class BoardingScript
{
    /// <summary>
    /// Where the pilot is: at a machine, or on his run between them. At the walker his x is measured from the walker, and negative
    /// in front of it, as it looks left. Else x is measured from the titan, which stands on the left and looks right.
    /// </summary>
    const int WALKER = 0, TITAN = 1, ACROSS = 2;

    /// <summary>
    /// Pixels from the walker's middle forward to the pilot who stands in the open cabin. Poses in which he still sits or has just
    /// got up are placed only 6 pixels forward, because their drawings show him off their own middle.
    /// </summary>
    const float DOOR = 14;

    readonly BoardingData.Scene scene;

    BoardingScript(int frames, int poses)
    {
        scene = new()
        {
            Titan = new short[frames], Eye = new byte[frames], Ladder = new byte[frames], Canopy = new sbyte[frames],
            Astro = new short[frames],
            Anchor = new byte[poses], X = new float[poses], Y = new float[poses], Front = new byte[poses],
        };
        Array.Fill(scene.Astro, (short)-1);
    }

    /// <summary>
    /// Makes the scene in which the pilot climbs out, down the ladder, runs over, and up into the titan, which rises.
    /// </summary>
    public static BoardingData.Scene Board()
    {
        var s = new BoardingScript(frames: 812, poses: 480);
        Span(from: 0, to: 267, first: 0, last: 267, s.scene.Titan);
        Span(268, 514, 267, 267, s.scene.Titan);
        Span(515, 661, 266, 120, s.scene.Titan);
        Span(662, 692, 119, 119, s.scene.Titan);
        Span(693, 811, 118, 0, s.scene.Titan);
        foreach (var (from, to) in ((int, int)[])[(665, 666), (671, 671), (676, 678), (683, 811)])
            Span(from, to, 1, 1, s.scene.Eye);
        Span(13, 103, 1, 39, s.scene.Ladder);
        Span(104, 682, 40, 40, s.scene.Ladder);
        Span(683, 797, 40, 1, s.scene.Ladder);
        Span(0, 103, -1, -1, s.scene.Canopy);
        Span(104, 119, 0, 15, s.scene.Canopy);
        Span(120, 201, 16, 16, s.scene.Canopy);
        Span(202, 216, 15, 1, s.scene.Canopy);

        Span(104, 119, 414, 429, s.scene.Astro);
        Span(120, 304, 0, 184, s.scene.Astro);
        Span(305, 661, 185, 413, s.scene.Astro);
        s.Move(0, 19, WALKER, (-6, 43), (-6, 43));
        s.Move(20, 45, WALKER, (-DOOR, 43), (-16, 43));
        s.Move(46, 58, WALKER, (-16, 43), (-17, 38));
        s.Move(59, 127, WALKER, (-17, 38), (-20, 0), rungs: 8);
        s.Move(128, 144, WALKER, (-20, 0), (-27, 0));
        s.Move(145, 184, ACROSS, (133, 0), (90, 0));
        s.Move(185, 209, TITAN, (90, 0), (80, 4));
        s.Move(210, 320, TITAN, (80, 4), (70, 72), rungs: 16);
        s.Move(321, 347, TITAN, (70, 72), (56, 78));
        s.Move(348, 364, TITAN, (56, 78), (54, 78), front: false);
        s.Move(365, 413, TITAN, (54, 78), (54, 78), front: false);
        s.Move(414, 479, WALKER, (-6, 43), (-6, 43));
        return s.scene;
    }

    /// <summary>
    /// Makes the scene of the way back, from the titan to the walker. Poses 318 to 416 are also played backwards on the rocket's
    /// ladder, which is longer: there those from 343 on repeat.
    /// </summary>
    public static BoardingData.Scene Leave()
    {
        var s = new BoardingScript(frames: 916, poses: 567);
        Span(from: 0, to: 119, first: 0, last: 119, s.scene.Titan);
        Span(120, 149, 119, 119, s.scene.Titan);
        Span(150, 297, 120, 267, s.scene.Titan);
        Span(298, 591, 267, 267, s.scene.Titan);
        Span(592, 858, 266, 0, s.scene.Titan);
        foreach (var (from, to) in ((int, int)[])[(0, 128), (132, 133), (138, 138), (142, 144)])
            Span(from, to, 1, 1, s.scene.Eye);
        Span(13, 128, 1, 40, s.scene.Ladder);
        Span(129, 810, 40, 40, s.scene.Ladder);
        Span(811, 900, 39, 1, s.scene.Ladder);
        Span(652, 666, 1, 15, s.scene.Canopy);
        Span(667, 795, 16, 16, s.scene.Canopy);
        Span(796, 810, 15, 1, s.scene.Canopy);
        Span(811, 915, -1, -1, s.scene.Canopy);

        Span(150, 570, 0, 272, s.scene.Astro);
        Span(571, 810, 273, 512, s.scene.Astro);
        s.Move(0, 40, TITAN, (54, 78), (56, 78), front: false);
        s.Move(41, 75, TITAN, (56, 78), (70, 72));
        s.Move(76, 240, TITAN, (70, 72), (80, 4), rungs: 16);
        s.Move(241, 272, TITAN, (80, 4), (87, 0));
        s.Move(273, 317, ACROSS, (87, 0), (135, 0));
        s.Move(318, 342, WALKER, (-24, 0), (-20, 3));
        s.Move(343, 416, WALKER, (-20, 3), (-17.5f, 31), rungs: 8);
        s.Move(417, 446, WALKER, (-17.5f, 31), (-17, 43), rungs: 3);
        s.Move(447, 470, WALKER, (-17, 43), (-DOOR, 43));
        s.Move(471, 566, WALKER, (-6, 43), (-6, 43));
        return s.scene;
    }

    /// <summary>Fills a span of frames with values that go evenly from "first" to "last".</summary>
    static void Span<T>(int from, int to, int first, int last, T[] column) where T : System.Numerics.INumber<T>
    {
        for (int f = from; f <= to; f++)
            column[f] = T.CreateChecked(first + (last - first) * (f - from) / Math.Max(1, to - from));
    }

    /// <summary>Fills poses with places that lead from a to b. On rungs the pilot climbs by jerks, with rests between.</summary>
    /// <param name="anchor">WALKER, TITAN or ACROSS.</param>
    /// <param name="rungs">Number of rungs that he climbs, with one jerk for each; 0 if he moves evenly.</param>
    /// <param name="front">Whether he is drawn in front of both machines.</param>
    void Move(int from, int to, int anchor, (float X, float Y) a, (float X, float Y) b, int rungs = 0, bool front = true)
    {
        // How many times faster a jerk is than the climb in all: it fills less than half of a rung's time.
        const float JERK = 2.2f;
        for (int p = from; p <= to; p++)
        {
            float t = (p - from) / (float)(to - from + (rungs > 0 ? 1 : 0)), step = t * rungs;
            float y = rungs == 0 ? t : (MathF.Floor(step) + Ease.Smooth((step - MathF.Floor(step)) * JERK)) / rungs;
            scene.Anchor[p] = (byte)anchor;
            (scene.X[p], scene.Y[p]) = (a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * y);
            scene.Front[p] = (byte)(front ? 1 : 0);
        }
    }
}
