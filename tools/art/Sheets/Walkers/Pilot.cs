using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The pilot at the controls. He is a sheet of his own, so that his helmet can turn and a walker can go without him.
/// </summary>
static class Pilot
{
    const int Wide = 22, High = 24;

    /// <summary>The middle of the helmet in a frame.</summary>
    static readonly (int X, int Y) middle = (9, 14);

    /// <summary>
    /// The game puts each sheet's foot at a point of the walker, WalkerSheet.PilotHead, which lies beside the helmet.
    /// </summary>
    public static readonly Sheet[] Heads =
    [
        Make("hero_walker_pilot", turns: 3, LegsHull.Glass(more: 0), LegsHull.Helmet, held: V(3, 51), midPixel: true),
        Make("spider_walker_pilot", turns: 5, SpiderHull.Glass(more: 0), SpiderHull.Helmet, held: default),
        Make("tracks_walker_pilot", turns: 5, TracksHull.Glass(more: 0), TracksHull.Helmet, held: V(6, 41)),
    ];

    /// <param name="turns">Frames, each with the helmet turned further: see Seated.</param>
    /// <param name="head">Middle of the helmet on the walker.</param>
    /// <param name="held">Point of the walker at which the game puts the sheet's foot.</param>
    static Sheet Make(string name, int turns, Form glass, Vector2 head, Vector2 held, bool midPixel = false)
    {
        var off = head - held;
        return new(name, Wide, High, turns, foot: (middle.X - (int)off.X, middle.Y - (int)off.Y),
            (c, turn) => Seated(c, glass.Moved(-held.X, -held.Y), off, turn), outlined: false, midPixel: midPixel);
    }

    /// <summary>Helmet, shoulders and a hand on the stick: a helmet alone is taken for the machine's eyeball.</summary>
    /// <param name="turn">How far the helmet is turned: 0 looks ahead, 2 at the viewer, 4 back over the shoulder.</param>
    /// <param name="outlined">False on a sheet that draws the outline itself.</param>
    public static void Seated(Canvas c, Form glass, Vector2 head, int turn, bool outlined = true)
    {
        void Part(Form form, Toned ramp) => c.Paint(glass.And(form.Moved(head.X, head.Y)), ramp, Relief.None);
        // A dark rim around shoulders and arm.
        if (outlined)
        {
            Part(Pod(V(-.5f, -12), 6, 6.4f, boxy: 3).Flat(), Ramp.RedCloth.Darker(2));
            Part(Capsule(V(0, -9.5f), V(7, -8.5f), 2.4f).Flat(), Ramp.RedCloth.Darker(2));
        }
        // Shoulders, arm and hand.
        Part(Pod(V(-.5f, -12), 5, 5.4f, boxy: 3), Ramp.RedCloth);
        Part(Capsule(V(0, -9.5f), V(6, -8.5f), 1.4f).Flat(), Ramp.RedCloth.Brighter(1));
        Part(Box(6, -9, 3, 2), Ramp.Ivory.Brighter(2));

        var helmet = c.Layer();
        Helmet(helmet, head, turn);
        if (outlined) helmet.Outline();
        c.Lay(helmet);
    }

    static void Helmet(Canvas c, Vector2 at, int turn)
    {
        c.ToneRows(at + V(-6, -5), Ramp.Ivory,
            "....4444....", "..44554444..", ".4554444443.", ".4544444443.", "444444444443", "444444444443",
            "444444444443", "444444444443", "344444444432", ".3344444432.", "..23333332..");
        c.ToneRows(at + V(-4, -6), Ramp.SteelLight, "34443321");
        bool aside = turn is 0 or 4;
        c.ToneRows(at + V((int)(-1 - turn * 1.5f) - (aside ? 0 : 1), -4), Ramp.Glass, aside
            ? [".0000000", "01114410", "01111410", "01211120", "01222220", ".000000."]
            : [".00000000.", "0111144110", "0111141110", "0211111120", ".02222220.", "..000000.."]);
        if (turn < 3) Ear(c, at + V(-5 - turn, -2));
        if (turn > 1) Ear(c, at + V(7 - turn, -2));
    }

    static void Ear(Canvas c, Vector2 at) => c.ToneRows(at, Ramp.Hazard, "33", "32", "21");
}
