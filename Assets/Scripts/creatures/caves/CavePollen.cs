namespace Tarnwel;

/// <summary>
/// Pollen that comes down for a while after a cave has fallen, around its place. This is when and where it falls;
/// <see cref="MonsterPollen"/> draws it.
/// </summary>
sealed class CavePollen(World w)
{
    /// <summary>Seconds for which the pollen still falls.</summary>
    float pollenLeft;

    /// <summary>Whether a cheat keeps the pollen falling.</summary>
    public bool PollenHeld { get; private set; }

    public bool PollenFalling => PollenHeld || pollenLeft > 0;

    /// <summary>World x around which the pollen falls.</summary>
    public float PollenX { get; private set; }

    /// <summary>Seconds left, as the log tells them.</summary>
    public float Left => pollenLeft;

    public void PollenTick(float dt) => pollenLeft = Math.Max(0, pollenLeft - dt);

    public void Begin(float x)
    {
        PollenX = x;
        pollenLeft = Math.Max(pollenLeft, Math.Max(1, GameConfig.I.rifts.pollenTime));
        MonsterPollen.Ensure(w, settled: false);
    }

    public void HoldPollen(bool on)
    {
        PollenHeld = on;
        if (!on) return;
        PollenX = w.HeroX;
        MonsterPollen.Ensure(w, settled: false);
    }

    public void Capture(CavesSave caves) => (caves.pollenX, caves.pollenLeft) = (PollenX, pollenLeft);
    public void Resume(CavesSave caves) => (PollenX, pollenLeft) = (caves.pollenX, caves.pollenLeft);
}
