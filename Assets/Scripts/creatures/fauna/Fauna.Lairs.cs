namespace Tarnwel;

// The woods and the dunes each have one animal at a time. It roams by day and by night, and sits out dust storms in its den.
public sealed partial class Fauna
{
    /// <summary>Least and most pixels from the den's door to the place where an animal first grazes.</summary>
    const float LAIR_NEAR = 60, LAIR_FAR = 140;

    /// <summary>Minimum sols for which an animal roams.</summary>
    const float LEAST_WALK = 0.01f;

    sealed class Lair(Haunt home, string name)
    {
        public readonly Haunt Home = home;
        public readonly string Name = name;

        /// <summary>
        /// Only: the one kind that may come, if a launch key names it. Hidden: the kind of the animal that sits out a storm in the den.
        /// Both are null for none.
        /// </summary>
        public Kind Only, Hidden;

        /// <summary>The animal that is out; null for none.</summary>
        public Grazer Beast;

        /// <summary>Seconds for which the animal still roams; they run on while it is hidden.</summary>
        public float Left;

        /// <summary>Seconds until the next animal comes, while there is none.</summary>
        public float Next;

        /// <summary>Energy of the hidden animal, in grams.</summary>
        public float HiddenFill;

        /// <summary>Whether a player has already been near this animal.</summary>
        public bool Met;

        /// <summary>Sols for which an animal roams, and the least and most sols until the next one.</summary>
        public float WalkSols => Home == Haunt.Dunes ? Herd.dunesWalk : Herd.woodsWalk;
        public float PauseFrom => Math.Max(0, Home == Haunt.Dunes ? Herd.dunesPauseFrom : Herd.woodsPauseFrom);
        public float PauseTo => Math.Max(0, Home == Haunt.Dunes ? Herd.dunesPauseTo : Herd.woodsPauseTo);
    }

    readonly Lair woods = new(Haunt.Woods, "Лесной зверь"), dunes = new(Haunt.Dunes, "Зверь Дюн");

    /// <summary>Returns the lair of a haunt; null for the pasture, where herds come and go.</summary>
    Lair LairOf(Haunt home) => home == Haunt.Woods ? woods : home == Haunt.Dunes ? dunes : null;
    Lair LairWith(Grazer beast) => woods.Beast == beast ? woods : dunes.Beast == beast ? dunes : null;

    /// <summary>Returns the seconds for which an animal of this lair roams.</summary>
    static float WalkOf(Lair lair) => Math.Max(LEAST_WALK, lair.WalkSols) * World.SolLength;

    /// <summary>Returns a random time in seconds until the lair's next animal comes.</summary>
    static float PauseOf(Lair lair) =>
        Dice.Range(Math.Min(lair.PauseFrom, lair.PauseTo), Math.Max(lair.PauseFrom, lair.PauseTo)) * World.SolLength;

    /// <summary>
    /// Lets this lair's next animal come without a wait, so that a launch key can show it. A storm can still keep it in.
    /// </summary>
    public void ShowLair(Haunt home)
    {
        if (LairOf(home) is { } lair) lair.Next = 0;
    }

    /// <summary>Returns the x nearest to this one at which an animal of this kind is wholly on its lair's ground.</summary>
    public static float ClampToLair(Kind kind, float x)
    {
        if (!World.I.Lives() || !World.I.LairSpan(kind.Home, out float lo, out float hi)) return x;
        return lo + kind.Half < hi - kind.Half ? Math.Clamp(x, lo + kind.Half, hi - kind.Half) : (lo + hi) / 2;
    }

    void TickLair(Lair lair, float dt, World w)
    {
        if (w == null) return;
        if (lair.Beast != null && !lair.Beast.Lives()) (lair.Beast, lair.Next) = (null, PauseOf(lair));
        if (lair.Beast != null)
        {
            lair.Left -= dt;
            if (lair.Left <= 0 || Weather.Sheltering) lair.Beast.Leave();
        }
        else if (w.LairDen(lair.Home).Alive() is { } den)
        {
            if (lair.Hidden != null) SitOut(lair, den, dt);
            else AwaitNext(lair, den, dt);
        }
    }

    bool MayComeOut(Lair lair) => !Weather.Sheltering && !AnyOf(lair.Home);

    /// <summary>Lets the hidden animal out again after the storm, unless its time for roaming is over by then.</summary>
    void SitOut(Lair lair, Den den, float dt)
    {
        var kind = lair.Hidden;
        lair.Left -= dt;
        if (lair.Left <= 0)
        {
            Log.Info($"{lair.Name}: {kind.Key} пересидел бурю в норе до конца своего срока");
            (lair.Hidden, lair.Next) = (null, PauseOf(lair));
        }
        else if (MayComeOut(lair))
        {
            lair.Hidden = null;
            LairOut(lair, den, kind, lair.HiddenFill);
            Log.Info($"{lair.Name}: буря стихла, {kind.Key} выходит снова, гулять ещё {Maths.RoundInt(lair.Left)} с");
        }
    }

    void AwaitNext(Lair lair, Den den, float dt)
    {
        lair.Next = Math.Max(0, lair.Next - dt);
        if (lair.Next > 0 || !MayComeOut(lair)) return;
        // Until the player has met all kinds often enough, those come that he has met least.
        if ((MixingOf(lair.Home) ? AnyKind(lair.Home) : Stranger(lair.Home)) is not { } kind) return;
        (lair.Left, lair.Met) = (WalkOf(lair), false);
        LairOut(lair, den, kind, Dice.Range(0, FIRST_FILL));
        Log.Info($"{lair.Name}: {kind.Key} выходит из норы@{Maths.RoundInt(den.X)}, гулять {Maths.RoundInt(lair.Left)} с");
    }

    /// <summary>Lets an animal come out of its lair, to a place to graze.</summary>
    void LairOut(Lair lair, Den den, Kind kind, float fill)
    {
        float pasture = ClampToLair(kind, den.DoorX + Dice.Range(LAIR_NEAR, LAIR_FAR) * den.Facing);
        lair.Beast = Spawn(kind, den.Side, den.DeepX, fill);
        lair.Beast.Emerge(den, Maths.Round(pasture));
    }

    /// <summary>Called when a lair's animal has gone back in.</summary>
    static void LairHome(Lair lair, Grazer beast)
    {
        lair.Beast = null;
        if (beast.Chased) lair.Left = 0;
        if (lair.Left > 0)
        {
            (lair.Hidden, lair.HiddenFill) = (beast.kind, beast.charge);
            Log.Info($"{lair.Name}: {beast.kind.Key} пережидает бурю в норе, гулять ещё {Maths.RoundInt(lair.Left)} с");
            return;
        }
        lair.Next = PauseOf(lair);
        string how = beast.Chased ? "загнан в нору" : "вошёл в нору";
        Log.Info($"{lair.Name}: {beast.kind.Key} {how}, следующий через {Maths.RoundInt(lair.Next)} с");
    }
}
