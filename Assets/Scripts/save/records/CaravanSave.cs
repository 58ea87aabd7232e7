namespace Tarnwel;

/// <summary>The caravan that is the desert's power bank.</summary>
[Serializable]
public sealed class CaravanSave
{
    /// <summary>A trip always takes fewer seconds than this.</summary>
    const double LONGEST_TRIP = 5000;

    /// <summary>
    /// Minimum pixels from the middle of the headquarters to the stop and to an oasis. It is less than for other buildings: the
    /// camp lies to the left of its stop, and the oases of a slow caravan lie beside the base.
    /// </summary>
    const double NEAREST = 70;

    /// <summary>Whether the world has a caravan.</summary>
    public bool has;

    /// <summary>Place of the stop; NaN without a caravan, or in a damaged file: the caravan then gets new places.</summary>
    [Within(-PlacesSave.ROW, PlacesSave.ROW, Beyond = NEAREST)] public float x = float.NaN;

    /// <summary>Places of the oases on the left and on the right; NaN as in <see cref="x"/>.</summary>
    [Within(-PlacesSave.OUTERMOST, PlacesSave.OUTERMOST, Beyond = NEAREST)]
    public float oasisL = float.NaN, oasisR = float.NaN;

    /// <summary>Trips that are over, and whether the caravan is on its way.</summary>
    public int trips;
    public bool away;

    /// <summary>Seconds of the trip: passed so far (below 0 while the first camel waits), and in all.</summary>
    [Within(-LONGEST_TRIP, LONGEST_TRIP)] public float elapsed, tripLen;

    /// <summary>True on the walk that brings a new world its first camel.</summary>
    public bool firstWalk;

    /// <summary>Index of the first camel that joins in the oasis; the largest number if none does.</summary>
    public int joinFrom = int.MaxValue;

    /// <summary>True while the caravan stands at its stop with grams from the oasis that aren't drained yet.</summary>
    public bool unloading;
    public List<CamelSave> camels = [];
}
