namespace Tarnwel;

// Nights under a red sky, when more creatures come.
public sealed partial class World
{
    /// <summary>The night that runs now is one.</summary>
    public bool BloodNight { get; set; }

    /// <summary>This sol's night is one, or the next one's.</summary>
    public bool BloodToday { get; set; }
    public bool BloodTomorrow { get; set; }
    public bool SkyRedToday { get; set; }
    public bool SkyRedTomorrow { get; set; }

    /// <summary>The last sol that had one, 0 for none.</summary>
    public int LastBloodSol { get; set; }

    /// <summary>Tonight is red because a cave fell; the raid stays as it was.</summary>
    public bool BloodDecor { get; private set; }

    /// <summary>The nights from today on.</summary>
    [Unbuilt] public bool[] RedForecast(int count) => new bool[count];

    /// <summary>The sky turns red by day.</summary>
    [Unbuilt] public bool EclipseDay => false;
    [Unbuilt] public bool Eclipsing => false;

    /// <summary>How near the night is, from 0 to 1.</summary>
    [Unbuilt] public float DuskNow => 0;
    public Color NightLight => new(0.46f, 0.56f, 0.82f);
}
