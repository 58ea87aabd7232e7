namespace Tarnwel;

// The woods and the dunes each have one animal at a time. It roams by day and by night, and sits out storms in its den.
public sealed partial class Fauna
{
    /// <summary>Pixels from the door to an animal's first pasture.</summary>
    const float LAIR_NEAR = 60, LAIR_FAR = 140;
    const float LEAST_WALK = 0.01f;

    sealed class Lair(Haunt home, string name)
    {
        public readonly Haunt Home = home;
        public readonly string Name = name;

        /// <summary>The kind that a launch key asks for, and that of the animal which waits for a storm to end.</summary>
        public Kind Only, Hidden;
        public Grazer Beast;

        /// <summary>Seconds that this animal still roams, and until the next one comes.</summary>
        public float Left, Next;
        public float HiddenFill;
        public bool Met;

        public float WalkSols => Home == Haunt.Dunes ? Herd.dunesWalk : Herd.woodsWalk;
        public float PauseFrom => Math.Max(0, Home == Haunt.Dunes ? Herd.dunesPauseFrom : Herd.woodsPauseFrom);
        public float PauseTo => Math.Max(0, Home == Haunt.Dunes ? Herd.dunesPauseTo : Herd.woodsPauseTo);
    }

    readonly Lair woods = new(Haunt.Woods, "Лесной зверь"), dunes = new(Haunt.Dunes, "Зверь Дюн");

    Lair LairOf(Haunt home) => home == Haunt.Woods ? woods : home == Haunt.Dunes ? dunes : null;
    Lair LairWith(Grazer beast) => woods.Beast == beast ? woods : dunes.Beast == beast ? dunes : null;
    static float WalkOf(Lair l) => Math.Max(LEAST_WALK, l.WalkSols) * World.SolLength;
    static float PauseOf(Lair l) =>
        Dice.Range(Math.Min(l.PauseFrom, l.PauseTo), Math.Max(l.PauseFrom, l.PauseTo)) * World.SolLength;

    /// <summary>The animal of this lair comes out at once.</summary>
    public void ShowLair(Haunt home)
    {
        if (LairOf(home) is { } lair) lair.Next = 0;
    }

    /// <summary>The nearest place where an animal of this kind is wholly on its lair's ground.</summary>
    public static float WithinLair(Kind kind, float x)
    {
        if (!World.I.Lives() || !World.I.LairSpan(kind.Home, out float lo, out float hi)) return x;
        return lo + kind.Half < hi - kind.Half ? Math.Clamp(x, lo + kind.Half, hi - kind.Half) : (lo + hi) / 2;
    }

    void TickLair(Lair l, float dt, World w)
    {
        if (w == null) return;
        if (l.Beast != null && !l.Beast.Lives()) (l.Beast, l.Next) = (null, PauseOf(l));
        if (l.Beast != null)
        {
            l.Left -= dt;
            if (l.Left <= 0 || Weather.Sheltering) l.Beast.Leave();
        }
        else if (w.LairDen(l.Home).Alive() is { } den)
        {
            if (l.Hidden != null) SitOut(l, den, dt);
            else AwaitNext(l, den, dt);
        }
    }

    bool MayComeOut(Lair l) => !Weather.Sheltering && !AnyOf(l.Home);

    void SitOut(Lair l, Den den, float dt)
    {
        var kind = l.Hidden;
        l.Left -= dt;
        if (l.Left <= 0)
        {
            Log.Info($"{l.Name}: {kind.Key} пересидел бурю в норе до конца своего срока");
            (l.Hidden, l.Next) = (null, PauseOf(l));
        }
        else if (MayComeOut(l))
        {
            l.Hidden = null;
            LairOut(l, den, kind, l.HiddenFill);
            Log.Info($"{l.Name}: буря стихла, {kind.Key} выходит снова, гулять ещё {Maths.RoundInt(l.Left)} с");
        }
    }

    void AwaitNext(Lair l, Den den, float dt)
    {
        l.Next = Math.Max(0, l.Next - dt);
        if (l.Next > 0 || !MayComeOut(l) || (MixingOf(l.Home) ? Draw(l.Home) : Stranger(l.Home)) is not { } kind) return;
        (l.Left, l.Met) = (WalkOf(l), false);
        LairOut(l, den, kind, Dice.Range(0, FIRST_FILL));
        Log.Info($"{l.Name}: {kind.Key} выходит из норы@{Maths.RoundInt(den.X)}, гулять {Maths.RoundInt(l.Left)} с");
    }

    void LairOut(Lair l, Den den, Kind kind, float fill)
    {
        float pasture = WithinLair(kind, den.DoorX + Dice.Range(LAIR_NEAR, LAIR_FAR) * den.Facing);
        l.Beast = Spawn(kind, den.Side, den.DeepX, fill);
        l.Beast.Emerge(den, Maths.Round(pasture));
    }

    static void LairHome(Lair l, Grazer beast)
    {
        l.Beast = null;
        if (beast.Chased) l.Left = 0;
        if (l.Left > 0)
        {
            (l.Hidden, l.HiddenFill) = (beast.kind, beast.charge);
            Log.Info($"{l.Name}: {beast.kind.Key} пережидает бурю в норе, гулять ещё {Maths.RoundInt(l.Left)} с");
            return;
        }
        l.Next = PauseOf(l);
        string how = beast.Chased ? "загнан в нору" : "вошёл в нору";
        Log.Info($"{l.Name}: {beast.kind.Key} {how}, следующий через {Maths.RoundInt(l.Next)} с");
    }
}
