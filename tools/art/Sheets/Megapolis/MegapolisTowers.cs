using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;
using Block = (int Off, int Wide, int High, Tarnwel.Art.MegapolisTowers.Front Front);

namespace Tarnwel.Art;

/// <summary>How a front is divided: the width of a bay and the height of a storey. Small ones look far away.</summary>
readonly record struct Grain(int Bay, int Storey);

/// <summary>
/// What the dead city is stacked from: blocks of storeys, each with its offset from the tower's left edge; bridges between them;
/// what people hung on both.
/// </summary>
static class MegapolisTowers
{
    public enum Front { Grid, Ribbons, Slots }

    /// <summary>A tower for the end of the map: a block on a larger one, with fronts that follow from the seed.</summary>
    /// <param name="off">How far the upper block is set off to the right.</param>
    public static void Pair(Canvas c, int left, Grain grain, int seed, int wide, int high, int off) => Stack(c, left, grain, seed,
        (0, wide, high * 3 / 5, (Front)(seed % 3)), (off, wide - 14, high * 2 / 5, (Front)((seed + 1) % 3)));

    /// <summary>
    /// Blocks on top of each other, each set off to the side. What juts out throws the one below into shade and rests on struts;
    /// the last one is torn.
    /// </summary>
    public static void Stack(Canvas c, int left, Grain grain, int seed, params Block[] blocks)
    {
        int low = 0;
        for (int i = 0; i < blocks.Length; i++)
        {
            var (off, wide, high, front) = blocks[i];
            bool last = i == blocks.Length - 1;
            Storeys(c, left + off, low, wide, high, grain, front, seed + i * 7, torn: last ? .3f : 0);
            if (i > 0) Joint(c, left, low, grain.Storey / 2 + 1, blocks[i - 1], blocks[i]);
            low += high;
            if (!last) Roof(c, left + off, low, wide, grain, seed + i, blocks[i + 1].Off - off, blocks[i + 1].Wide);
        }
    }

    /// <summary>
    /// A lit side, a front with dark windows, a shaded edge; capsules hang on both sides. Few windows still burn.
    /// </summary>
    /// <param name="torn">Roughly the share of the height that is torn off at the right end; 0 for none.</param>
    static void Storeys(Canvas c, int left, int low, int wide, int high, Grain grain, Front front, int seed, float torn)
    {
        for (int storey = 1; storey < high / grain.Storey - 1; storey++)
            for (int side = 0; side < 2; side++)
            {
                int x = side == 0 ? left - grain.Bay + 1 : left + wide - 1;
                if (Noise.Hash(storey, side, seed) < .16f) Capsule(c, x, low + storey * grain.Storey, grain, side);
            }

        int litSide = Math.Max(2, wide / 5);
        for (int x = 0; x < wide; x++)
        {
            int bay = x / grain.Bay, u = x % grain.Bay;
            // Where the top is torn off, pillars stand out of what is left.
            float gone = torn * high * Math.Max(0, bay * grain.Bay / (float)wide - .25f)
                * (.3f + 1.4f * Noise.Roll(bay, 0, seed));
            float pillar = u == 0 ? Noise.Roll(bay, 1, seed) * grain.Storey * 1.6f : 0;
            for (int y = 0; y < high - gone + (gone > 1 ? pillar : 0); y++)
            {
                int storey = y / grain.Storey, v = y % grain.Storey;
                bool edge = y >= high - gone - 1, inside = !edge && x > 0 && x < wide - 1 && v > 0 && v < grain.Storey - 1;
                bool pane = inside && front switch
                {
                    Front.Grid => u > 0,
                    Front.Ribbons => bay % 5 != 4,
                    _ => u == grain.Bay / 2 || grain.Bay > 4 && u == grain.Bay / 2 + 1,
                };
                int wall = edge ? Tone.High : x < litSide ? Tone.Lit : x > wide - litSide / 2 ? Tone.Shadow : Tone.Base;
                if (!edge && storey % 6 == 5 && v == 0) wall++;
                if (pane) Window(c, left + x, low + y, bay, storey, upper: v > grain.Storey / 2, x < litSide, seed);
                else c.Dot(left + x, low + y, City.Facade, y > high - gone ? Tone.Outline : wall);
            }
        }
    }

    /// <summary>Dark glass; some keeps a little of the sky. On a few floors the power never failed.</summary>
    static void Window(Canvas c, int x, int y, int bay, int storey, bool upper, bool onLitSide, int seed)
    {
        float fate = Noise.Hash(bay, storey, seed + 1);
        bool burns = !onLitSide && fate < (Noise.Roll(storey, 0, seed + 2) < .06f ? .55f : .012f);
        // The later digits of "fate" serve as a second random number.
        if (burns) c.Dot(x, y, Ramp.Amber, fate * 50 % 1 < .4f ? Tone.Shadow : upper ? Tone.Lit : Tone.Base);
        else c.Dot(x, y, City.Facade, fate > .94f && upper ? Tone.Lit : onLitSide ? Tone.Shadow : Tone.Outline);
    }

    /// <summary>A cell that somebody plugged into the side of a tower.</summary>
    static void Capsule(Canvas c, int left, int low, Grain grain, int side)
    {
        for (int x = 0; x < grain.Bay; x++)
            for (int y = 0; y < grain.Storey; y++)
                c.Dot(left + x, low + y, City.Facade,
                    y == grain.Storey - 1 ? Tone.High : y == 0 ? Tone.Outline : side == 0 ? Tone.Lit : Tone.Shadow);
    }

    /// <summary>Where one block rests on another: a dark line, shade below it, struts under what juts out.</summary>
    static void Joint(Canvas c, int left, int low, int shade, Block below, Block above)
    {
        int aboveEnd = above.Off + above.Wide, belowEnd = below.Off + below.Wide;
        for (int x = Math.Max(above.Off, below.Off); x < Math.Min(aboveEnd, belowEnd); x++)
            for (int y = 1; y <= shade; y++) c.Brighten(left + x, low - y, by: -2);
        Strut(above.Off, aboveEnd - 1, down: 0);
        if (above.Off < below.Off) Strut(above.Off + 1, below.Off, below.Off - above.Off);
        if (aboveEnd > belowEnd) Strut(aboveEnd - 2, belowEnd - 1, aboveEnd - belowEnd);

        void Strut(int from, int to, int down) => c.Line(V(left + from, low), V(left + to, low - down), City.Facade,
            Tone.Outline);
    }

    /// <summary>Tanks, sheds and masts on the part of a roof that the next block leaves free.</summary>
    static void Roof(Canvas c, int left, int low, int wide, Grain grain, int seed, int nextOff, int nextWide)
    {
        for (int x = 2; x < wide - grain.Bay; x += grain.Bay + 1)
        {
            if (x + grain.Bay > nextOff && x < nextOff + nextWide) continue;
            float fate = Noise.Roll(x, 3, seed);
            int high = 1 + (int)(fate * grain.Storey * 1.5f);
            if (fate < .3f) Mast(c, x: left + x, low, high: grain.Storey + (int)(fate * 40));
            else if (fate < .8f)
                for (int i = 0; i < grain.Bay * high; i++)
                {
                    int column = i % grain.Bay, row = i / grain.Bay;
                    c.Dot(left + x + column, low + row, City.Facade,
                        row == high - 1 ? Tone.Lit : column == 0 ? Tone.Base : Tone.Shadow);
                }
        }
    }

    /// <summary>An aerial with cross-bars.</summary>
    /// <param name="lit">Whether the warning light at its tip still burns.</param>
    public static void Mast(Canvas c, int x, int low, int high, bool lit = false)
    {
        c.Line(V(x, low), V(x, low + high), City.Facade, Tone.Outline);
        for (int y = high / 2; y < high - 1; y += 4)
        {
            int half = 1 + (high - y) / 12;
            c.Line(V(x - half, low + y), V(x + half, low + y), City.Facade, Tone.Outline);
        }
        if (lit) c.Dot(x, low + high, Ramp.Alarm, Tone.Base);
    }

    /// <summary>
    /// A closed bridge between two towers: a lit roof, dark windows, a ribbed belly. A broken one ends in the air on the right
    /// and trails its cables.
    /// </summary>
    public static void Bridge(Canvas c, int left, int low, int wide, int high, int seed, bool broken = false)
    {
        for (int x = 0; x < wide; x++)
            for (int y = 0; y < high; y++)
            {
                if (broken && wide - 1 - x < 7 * Noise.Roll(y / 2, 0, seed)) continue;
                bool pane = y > 1 && y < high - 2 && x % 4 != 0;
                if (pane && Noise.Roll(x / 4, 1, seed) < .08f) c.Dot(left + x, low + y, Ramp.Amber, Tone.Shadow);
                else c.Dot(left + x, low + y, City.Facade,
                    y == high - 1 ? Tone.High : y == high - 2 ? Tone.Base : pane || y == 0 ? Tone.Outline : Tone.Shadow);
            }
        for (int x = 3; x < wide - 8; x += 8) c.Line(V(left + x, low - 1), V(left + x + 4, low - 1), City.Facade, Tone.Outline);
        int end = left + wide - 4;
        for (int i = 0; i < 3 && broken; i++)
            c.Line(V(end - i * 2, low + i), V(end + 2 - i * 3, low - 7 - i * 6), City.Facade, Tone.Outline, sag: i - 1);
    }

    /// <summary>A big round fan in a wall, which stands still.</summary>
    public static void Fan(Canvas c, Vector2 at, float r)
    {
        c.Paint(Ring(at, r + 1.5f, r - 1), City.Facade.Brighter(1));
        c.Paint(Ball(at, r - 1).Flat(), City.Facade.Darker(2), Relief.None);
        for (int i = 0; i < 5; i++)
            c.Paint(Form.Capsule(at, at + r * .8f * Toward(i * 1.26f + .4f), .6f, r * .22f).Flat(), City.Facade.Darker(1),
                Relief.None);
        c.Paint(Ball(at, r * .25f), City.Facade.Brighter(1));
    }
}
