using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The harvester's body in the second look, with three arms that roll up like the fronds of a fern. An arm takes an apple by
/// rolling itself around it.
/// </summary>
static class NewHarvester
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 42, High = 48, Neck = 17;

    /// <summary>
    /// Places where the arms come out. At work the game draws longer arms from there (Tendrils.MOUTH).
    /// </summary>
    static readonly Vector2[] Ports = [V(11, 12), V(8, 8), V(5, 4)];

    /// <summary>A moment: how the upper, the middle and the lower arm lie, and what they hold.</summary>
    /// <param name="Apple">Whether the upper arm holds an apple.</param>
    /// <param name="Worm">Pixels by which a worm looks out of it.</param>
    /// <param name="Leans">Pixels by which the worm leans to the right.</param>
    /// <param name="Glint">size of the star on the polished apple; 0 for none</param>
    readonly record struct Beat(Frond Upper, Frond Middle, Frond Lower, bool Apple = false, int Worm = 0, int Leans = 0,
        int Glint = 0);

    static readonly Beat Rolled = new(new(20, 28), new(29, 18, Wide: 4), new(21, 5, .3f, Wide: 3));

    /// <summary>
    /// A rest: the harvester takes an apple from the basket on its head, polishes it, and finds that somebody lives there.
    /// </summary>
    static readonly Beat[] Scene =
    [
        Rolled, Reach(22, 24), Reach(21, 33, 1), Reach(14, 39, 1.6f), Reach(11, 40, 1.7f), Reach(14, 41, 1.7f),
        Reach(11, 40, 1.7f), Shows(17, 39, 1.3f), Shows(22, 34, .8f), Shows(24, 28), Shows(24, 29),
        Rubs(31, 22), Rubs(28, 19), Rubs(32, 23), Rubs(28, 19), Rubs(32, 23),
        Shows(24, 29) with { Glint = 1 }, Shows(24, 29) with { Glint = 3 }, Shows(24, 29) with { Glint = 2 }, Shows(24, 29),
        Shows(23, 29), Shows(25, 29), Peeps(2), Peeps(4), Peeps(4, 1), Peeps(4, -1),
        Shocked(0), Shocked(1), Shocked(0), Shocked(1), Shocked(0),
        Waves(1, 21), Waves(-1, 24), Waves(1, 21), Waves(-1, 24), Peeps(2),
        Shows(22, 34, .8f), Shows(17, 39, 1.3f), Reach(11, 40, 1.7f), Reach(20, 34, 1), Reach(21, 25), Rolled,
    ];

    /// <summary>Pixels by which the arms spring up in each quarter of a step.</summary>
    static readonly float[] Springs = [0, 1.5f, 0, -1];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_garden_tentacles_new", Rolled),
        Tape("body_garden_tentacles_new_idle", Scene),
        Tape("body_garden_tentacles_new_slosh", [.. Springs.Select(up =>
            new Beat(Rolled.Upper.Up(up), Rolled.Middle.Up(up * 1.4f), Rolled.Lower.Up(Math.Max(0, up / 2))))]),
        Tape("body_garden_tentacles_new_work", null),
        Turned("body_garden_tentacles_new", Neck, Half, (p, turn) => Paint(p, turn switch
        {
            1 => new(new(20, 25), new(26, 15, Wide: 4), new(19, 5, .3f, Wide: 3)),
            2 => new(new(19, 21), new(20, 9, Wide: 4), new(-15, 7, Wide: 2.5f)),
            _ => new(new(19, 19), new(-19, 19), new(0, 3, Wide: 2.5f)),
        }, turn), NewGardenHeads.Harvester),
    ];

    static Beat Reach(float x, float y, float bow = .5f) => Rolled with { Upper = new(x, y, bow) };
    static Beat Shows(float x, float y, float bow = .5f) => Rolled with { Upper = new(x, y, bow, Holds: true), Apple = true };
    static Beat Rubs(float x, float y) => Shows(24, 29) with { Middle = new(x, y, Wide: 4) };
    static Beat Peeps(int worm, int leans = 0) => Shows(24, 29) with { Worm = worm, Leans = leans };
    static Beat Waves(int leans, float y) => Peeps(4, leans) with { Middle = new(32, y - 4, Wide: 4) };

    /// <summary>The arms fly apart, and the apple is held as far away as possible.</summary>
    static Beat Shocked(int shake) => new(new(33 + shake, 33, .2f, Holds: true), new(36, 17 - shake, .1f, Wide: 2),
        new(32, 4 + shake, .1f, Wide: 2), Apple: true, Worm: 5, Leans: 1 - 2 * shake);

    static Sheet Tape(string name, params Beat[]? beats) =>
        new(name, 2 * Half, High, beats?.Length ?? 1, foot: (Half, 0), (c, frame) =>
        {
            var p = new Piece(-Half, 0, 2 * Half, High);
            Paint(p, beats?[frame], turn: 0);
            p.Put(c, relief: 0);
        });

    /// <param name="beat">null while the game draws the arms</param>
    static void Paint(Piece p, Beat? beat, int turn)
    {
        Trunk(p, Ramp.Leaf, Neck + 1, turn);
        var aside = V(MathF.Round(Way(turn, 0, 8)), 0);
        Edged(p, Capsule(Ports[2] - V(1, 0) - aside, Ports[0] - V(1, 0) - aside, 3.4f), Ramp.Steel.Brighter(.5f));
        foreach (var port in Ports) p.Mark(Ball(port - aside, 1.8f), Ramp.Rubber);
        if (beat is { } now)
        {
            now.Lower.Draw(p, Ports[2] - aside);
            now.Middle.Draw(p, Ports[1] - aside);
            now.Upper.Draw(p, Ports[0] - aside);
            if (now.Apple) Fruit(p, now);
        }
        if (turn > 1) Arm(p, V(Way(turn, 4, 10.5f), 10), V(Way(turn, 4, 12), 4), Ramp.Leaf, side: 1);
        Arm(p, V(Way(turn, -7, -10.5f), 10), V(Way(turn, -6, -12), 4), Ramp.Leaf);
    }

    static void Fruit(Piece p, Beat now)
    {
        var at = V(now.Upper.X, now.Upper.Y);
        if (now.Worm > 0)
            p.AddSmooth(Horn(at + V(0, 2), at + V(0, 4 + now.Worm / 2), at + V(now.Leans * 2, 3.5f + now.Worm), 1.3f, 1.5f),
                Ramp.Hazard.Brighter(1.5f));
        NewGardenHeads.Apple(p, at);
        if (now.Worm > 2) p.Dot(at.X + now.Leans * 2 + .5f, at.Y + 4 + now.Worm, Ramp.Rubber, Tone.Shadow);
        if (now.Glint > 0) RobotBodies.Glitter(p, at + V(1, 1), now.Glint);
    }
}
