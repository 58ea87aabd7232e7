using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

/// <summary>
/// What the alien props beside caves do when they strike, drawn pixel by pixel. Each kind has a method that draws one moment of its
/// strike. Nothing is kept: a picture follows from t, the seconds since the strike began, heroX, the pixels from the prop to
/// where the hero stood then, and a seed. Places count from the prop's foot.
/// </summary>
public static partial class PropStrikeFx
{
    /// <summary>Gravity on thrown bits, in pixels per second squared; below 0, since heights count upwards.</summary>
    const float BITS_FALL = -460;

    /// <summary>What flies off: from a burst of sap, from a crack of light, and from the ground.</summary>
    static readonly Color32[]
        SAP = [Vein[4], Vein[3], White],
        GLARE = [White, Vein[4], Vein[3]],
        EARTH = [Dirt[2], Dirt[3], Dirt[1]];

    /// <summary>Measures of the first player's walker. Strikes aim at a hull like his, also when they hit his partner.</summary>
    static WalkerSheet Hull => (World.I.Lives() && World.I.hero.Lives() ? World.I.hero.Kind : WalkerKind.Legs).Sheet;

    // Heights of the hull's bottom, top and middle, in pixels.
    static float HULL_LO => Hull.HullBottom;
    static float HULL_HI => Hull.HullBottom + Hull.HullH;
    static float HIT_Y => Hull.HullBottom + Hull.HullH / 2;

    /// <summary>Half the hull's width, in pixels.</summary>
    static float HULL_W => Hull.HullW / 2;

    /// <summary>Whether this class can draw the strikes of a kind of prop.</summary>
    public static bool Has(string kind) => Plan(kind, heroX: 0).duration > 0;

    /// <summary>
    /// Seconds that a strike takes, and after which it hits a hero who stands heroX pixels off. They fit what the kind's method
    /// draws.
    /// </summary>
    public static (float duration, float hit) Plan(string kind, float heroX) => kind switch
    {
        "web" =>          (1.25f, 0.57f),
        "hive" =>         (1.65f, 0.6f),
        "sporestalk" =>   (1.95f, 0.72f),
        "blight" =>       (1.35f, 0.58f),
        "thorns" =>       (1, 0.44f),
        "burrows" =>      (0.82f, SNAPS),
        "meteor" =>       After(WaveTime(heroX), ends: 0.55f, hits: 0.04f),
        "obelisk" =>      After(ObeliskWave(heroX).big, ends: 0.5f, hits: 0.04f),
        "infectedtree" => After(FallTime(Fruit(heroX)).impact, ends: 0.62f, hits: 0.01f),
        _ => default,
    };

    /// <summary>Draws a moment of the strike. Returns the pixels by which the prop itself jolts.</summary>
    /// <param name="originX">World x of the prop.</param>
    public static Vector2 Draw(string kind, float t, float heroX, int seed, float originX)
    {
        var pen = new Pen { X = originX };
        switch (kind)
        {
            case "web": Web(t, heroX, pen, seed); break;
            case "hive": Hive(t, heroX, pen, seed); break;
            case "sporestalk": Spores(t, heroX, pen, seed); break;
            case "blight": Blight(t, heroX, pen, seed); break;
            case "thorns": Thorns(t, heroX, pen, seed); break;
            case "burrows": Burrows(t, heroX, pen, seed); break;
            case "meteor": Meteor(t, heroX, pen, seed); break;
            case "obelisk": Obelisk(t, heroX, pen, seed); break;
            case "infectedtree": Tree(t, heroX, pen, seed); break;
        }
        return pen.Shake;
    }

    /// <summary>Returns a random number from 0 to just below 1, always the same one for the same three numbers.</summary>
    public static float Rnd(int seed, int i, int k)
    {
        uint a = Maths.MixBits(unchecked((uint)(seed * 374761393 + i * 668265263 + k * 2147483647)));
        return (a >> 8 ^ a >> 24) / 16777216f;
    }

    /// <summary>
    /// The random numbers of one particle of a strike, always the same for it. Whatever is left to chance, such as when it starts
    /// or how far it flies, is a roll of the dice with a number of its own. In a strike with several kinds of particles, each kind's
    /// numbers begin elsewhere, such as at 1000 and 1100.
    /// </summary>
    readonly record struct Luck(int Seed, int Particle)
    {
        public float this[int roll] => Rnd(Seed, Particle, roll);
        public float Between(float from, float to, int roll) => from + (to - from) * this[roll];

        /// <summary>A random place in a stretch of this width around 0.</summary>
        public float Across(float width, int roll) => (this[roll] - 0.5f) * width;
        public T Among<T>(T[] all, int roll) => all[(int)(this[roll] * all.Length)];
    }

    /// <summary>
    /// Returns the seconds into a strike at which it ends and hits, both given as seconds after a moment of it.
    /// </summary>
    static (float, float) After(float moment, float ends, float hits) => (moment + ends, moment + hits);

    /// <summary>Whether t lies in the seconds that begin at "from", and at what share of them.</summary>
    static bool During(float t, float from, float seconds, out float share)
    {
        share = (t - from) / seconds;
        return t >= from && t < from + seconds;
    }

    /// <summary>Fades in: rises from 0 at the moment a to 1 at b.</summary>
    static float Fade(float t, float a, float b) => Maths.Clamp01((t - a) / (b - a));

    /// <summary>Returns the pixel, −1 to 1, by which something trembles between two moments.</summary>
    static int Jolt(float t, float hz, float from, float to) =>
        t < from || t > to ? 0 : Maths.Sin(2 * Maths.PI * hz * (t - from)) switch { > 0.35f => 1, < -0.35f => -1, _ => 0 };

    /// <summary>Returns where something is that was thrown from p with the velocity v some seconds ago.</summary>
    static Vector2 Fly(Vector2 p, Vector2 v, float g, float seconds) =>
        p + v * seconds + new Vector2(0, g * seconds * seconds / 2);

    /// <summary>Speed with which something must be thrown to be at its goal after some seconds.</summary>
    static Vector2 Aim(Vector2 from, Vector2 goal, float g, float seconds) =>
        (goal - from) / seconds - new Vector2(0, g * seconds / 2);

    /// <summary>Returns the point whose x is nearest to x, of those higher than "above"; null if there is none.</summary>
    static Vector2? Nearest(Vector2[] points, float x, float above = float.NegativeInfinity)
    {
        Vector2? best = null;
        foreach (var p in points)
            if (p.Y > above && (best is not { } b || Math.Abs(p.X - x) < Math.Abs(b.X - x))) best = p;
        return best;
    }
}
