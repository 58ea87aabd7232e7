namespace Tarnwel;

// What a new sol brings: cocoons and iron.
public partial class World
{
    /// <summary>How far from a cave its cocoons hang.</summary>
    public static float CocoonNear => Math.Max(GameConfig.I.worldMap.cocoonNear, 188);

    [Unbuilt] public void DawnIronPiles() { }

    /// <summary>A satellite falls from the sky onto this place.</summary>
    [Unbuilt] public void DropSatellite(float x) { }

    /// <summary>Keeps the survey of free places fresh, a few places each tick.</summary>
    [Unbuilt] public void TickSpotAtlas() { }

    [Unbuilt] public void SpawnCocoon(int side, float cave, bool atStart) { }
    [Unbuilt] public void GrowCocoon(float x) { }
    [Unbuilt] public int CocoonCharge(float x) => 0;
    [Unbuilt] public Cocoon MakeCocoon(float x, int variant, int full) => null;
    [Unbuilt] public void RemoveCocoon(Cocoon co) { }

    /// <summary>A free place so far from the middle, on one side or (0) on both; not a number when there is none.</summary>
    [Unbuilt]
    public float SpotWithin(float near, float far, int side, float half, string kind, Func<float, bool> ok = null) => float.NaN;
}
