namespace Tarnwel;

/// <summary>
/// Pollen that comes down for a while after a cave has fallen, around its place. This is when and where it falls;
/// <see cref="MonsterPollen"/> draws it.
/// </summary>
sealed class CavePollen(World w)
{
    /// <summary>Whether a cheat keeps the pollen falling.</summary>
    public bool Held { get; private set; }

    public bool Falling => Held || SecondsLeft > 0;

    /// <summary>World x around which the pollen falls.</summary>
    public float X { get; private set; }

    /// <summary>Seconds for which the pollen still falls, unless a cheat keeps it falling.</summary>
    public float SecondsLeft { get; private set; }

    public void Tick(float dt) => SecondsLeft = Math.Max(0, SecondsLeft - dt);

    public void Begin(float x)
    {
        X = x;
        SecondsLeft = Math.Max(SecondsLeft, Math.Max(1, GameConfig.I.rifts.pollenTime));
        MonsterPollen.Ensure(w, settled: false);
    }

    /// <summary>Lets pollen fall around the place where the hero is now, until it is switched off: a cheat.</summary>
    public void Hold(bool on)
    {
        Held = on;
        if (!on) return;
        X = w.HeroX;
        MonsterPollen.Ensure(w, settled: false);
    }

    public void Capture(CavesSave caves) => (caves.pollenX, caves.pollenLeft) = (X, SecondsLeft);
    public void Resume(CavesSave caves) => (X, SecondsLeft) = (caves.pollenX, caves.pollenLeft);
}
