namespace Tarnwel;

// What the peaceful animals ask of their dens.
public sealed partial class World
{
    readonly List<Den> allDens = [];

    List<Den> AllDens()
    {
        allDens.Clear();
        foreach (var den in Dens) Add(den);
        Add(WoodsDen);
        Add(DunesDen);
        return allDens;

        void Add(Den den)
        {
            if (den.Lives()) allDens.Add(den);
        }
    }

    /// <summary>A side's own den, else that of the woods if they lie there, else one of the other side; may be null.</summary>
    public Den DenOf(int side) =>
        Dens.Find(den => den.Lives() && den.Side == side) ??
        (WoodsDen.Lives() && WoodsDen.Side == side ? WoodsDen : Dens.FindLast(static den => den.Lives()));

    /// <summary>The den of a haunt; null for the pasture, and for a den that this world lacks.</summary>
    public Den LairDen(Fauna.Haunt home) => home switch
    {
        Fauna.Haunt.Woods => WoodsDen,
        Fauna.Haunt.Dunes => DunesDen,
        _ => null,
    };

    /// <summary>Tells where a haunt's land begins and ends; false for the pasture, and for land that this world lacks.</summary>
    public bool LairSpan(Fauna.Haunt home, out float lo, out float hi)
    {
        (lo, hi) = home switch
        {
            Fauna.Haunt.Woods when forest.Lives() => (forest.Left, forest.Right),
            Fauna.Haunt.Dunes when oracleDunes.Lives() => SpanAround(oracleDunes.X, oracleDunes.Half),
            _ => (0, 0),
        };
        if (hi > lo) return true;
        lo = hi = 0;
        return false;
    }

    /// <summary>A random den on a side, for a herd. A side without dens gets what DenOf returns: one of the other side, or null.</summary>
    public Den HerdDen(int side)
    {
        var dens = Dens.FindAll(den => den.Lives() && den.Side == side);
        if (WoodsDen.Lives() && WoodsDen.Side == side) dens.Add(WoodsDen);
        return dens.Count > 0 ? dens[Dice.Range(0, dens.Count)] : DenOf(side);
    }

    /// <summary>The den in whose mouth x lies, or null.</summary>
    public Den DenAt(float x) => AllDens().Find(den => den.Holds(x));

    /// <summary>The first den into whose mouth a way leads; null if there is none.</summary>
    public Den DenOnPath(float from, float to) => FirstDen(from, to, passing: false);

    /// <summary>Like DenOnPath, but also finds a den that the way reaches from behind, past its door; "back" is then true.</summary>
    public Den DenAhead(float from, float to, out bool back)
    {
        var den = FirstDen(from, to, passing: true);
        back = den != null && !den.Entering(from, to);
        return den;
    }

    Den FirstDen(float from, float to, bool passing)
    {
        Den first = null;
        foreach (var den in AllDens())
            if ((den.Entering(from, to) || passing && den.Passing(from, to)) &&
                (first == null || Math.Abs(den.DeepX - from) < Math.Abs(first.DeepX - from))) first = den;
        return first;
    }

    void ShowHerds()
    {
        if (denDemo != 0) DenSetup();
        if (woodsDemo) WoodsSetup();
        if (dunesDemo) DunesSetup();
    }

    /// <summary>
    /// For --den: puts the hero in front of a den, lets all herds come from there, and skips a day to its last minute.
    /// </summary>
    public void DenSetup()
    {
        const float BEFORE_DUSK = 60;
        if (DenOf(side: 1) is not { } den)
        {
            Log.Warn("--den: нор в мире нет — разметчик не нашёл им места");
            return;
        }
        StandBefore(den);
        if (Fauna.I.Lives()) Fauna.I.Showcase(den);
        if (!IsNight) CycleT = Math.Max(CycleT, DayLength - BEFORE_DUSK);
        Log.Info($"--den: нора@{Whole(den.X)} (вид {den.Variant + 1}), закат через {Whole(DayLength - CycleT)} с");
    }

    /// <summary>For --forestherd: puts the hero in front of the woods' den and ends the wait for its next animal.</summary>
    public void WoodsSetup()
    {
        if (WoodsDen.Lives())
            Log.Info($"--forestherd: нора в лесу@{Whole(WoodsDen.X)}, герой@{ShowLair(WoodsDen, Fauna.Haunt.Woods)}");
        else Log.Warn("--forestherd: лесной норы нет — леса на карте нет");
    }

    /// <summary>For --dunesherd: like WoodsSetup, but at the den of the dunes.</summary>
    public void DunesSetup()
    {
        if (DunesDen.Lives())
            Log.Info($"--dunesherd: грот Дюн@{Whole(DunesDen.X)}, герой@{ShowLair(DunesDen, Fauna.Haunt.Dunes)}");
        else Log.Warn("--dunesherd: грота Дюн нет — нет Дюн оракула или гроту не нашлось места");
    }

    int ShowLair(Den den, Fauna.Haunt home)
    {
        StandBefore(den);
        if (Fauna.I.Lives()) Fauna.I.ShowLair(home);
        return Whole(hero.X);
    }

    void StandBefore(Den den)
    {
        const float AWAY = 150;
        PutHero(den.DoorX + den.Facing * AWAY);
    }
}
