namespace Tarnwel;

// How the parts of the wreck are saved: they come back at rest, those that still fly where they would have come down. A part that
// is falling into the shaft is left to the shaft, which saves it as one that has arrived.
public partial class TitanWreckPart
{
    public static List<TitanWreckSave> Capture()
    {
        List<TitanWreckSave> saved = [];
        foreach (var part in All)
            if (part.Lives() && !part.Falling)
                saved.Add(new()
                {
                    sheet = part.Sheet, x = Maths.Round(part.Rest), paid = part.paid,
                    ordered = part.Ordered, flip = part.Flip,
                });
        return saved;
    }

    public static void Resume(World w, List<TitanWreckSave> saved)
    {
        foreach (var s in saved)
        {
            // A part whose name was damaged takes the name of one that the save lacks.
            if (!SHEETS.Contains(s.sheet))
                s.sheet = Array.Find(SHEETS, name => !saved.Exists(other => other.sheet == name)) ?? HEAD;
            var part = Spawn(w, s.sheet, MirrorOntoMap(w, s.x, World.WreckHalf(s.sheet)));
            part.SetFlip(s.flip);
            (part.paid, part.Ordered) = (s.paid, s.ordered);
        }
    }

    /// <summary>
    /// Returns the x of a part; for one that lies off the map, as in older parties, a place as far inside the map's end as it lay
    /// beyond.
    /// </summary>
    static float MirrorOntoMap(World w, float x, float half)
    {
        float lo = EndOf(w, side: -1) + half, hi = EndOf(w, side: 1) - half;
        return x < lo ? Math.Min(2 * lo - x, hi) : x > hi ? Math.Max(2 * hi - x, lo) : x;
    }
}
