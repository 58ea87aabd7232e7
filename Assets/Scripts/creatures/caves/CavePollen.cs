namespace Tarnwel;

/// <summary>
/// Pollen that comes down for a while after a cave has fallen, around its place. This is when and where it falls;
/// <see cref="MonsterPollen"/> draws it.
/// </summary>
sealed class CavePollen(World w)
{
    /// <summary>Seconds for which the pollen still falls.</summary>
    float left;

    /// <summary>Whether a cheat keeps the pollen falling.</summary>
    public bool Held { get; private set; }

    public bool Falling => Held || left > 0;

    /// <summary>World x around which the pollen falls.</summary>
    public float X { get; private set; }

    /// <summary>Seconds left, as the log tells them.</summary>
    public float Left => left;

    public void Tick(float dt) => left = Math.Max(0, left - dt);

    public void Begin(float x)
    {
        X = x;
        left = Math.Max(left, Math.Max(1, GameConfig.I.rifts.pollenTime));
        MonsterPollen.Ensure(w, settled: false);
    }

    public void Hold(bool on)
    {
        Held = on;
        if (!on) return;
        X = w.HeroX;
        MonsterPollen.Ensure(w, settled: false);
    }

    public void Capture(CavesSave caves) => (caves.pollenX, caves.pollenLeft) = (X, left);
    public void Resume(CavesSave caves) => (X, left) = (caves.pollenX, caves.pollenLeft);
}
