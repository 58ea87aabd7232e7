namespace Tarnwel;

// Nights under a red sky, when more creatures come. Here sols count from the arrival in this biome (DifficultyIndex).
public sealed partial class World
{
    RedSky RedSky => field ??= new(this);

    /// <summary>How far the sun has turned red, 0 to 1.</summary>
    public float BloodSun => RedSky.BloodSun;

    /// <summary>
    /// Moves the red sky on by a frame; returns how red the light is, 0 to 1, without the red that a blood night itself gives it.
    /// </summary>
    internal float CaveOmen(float dt) => RedSky.CaveOmen(dt);

    /// <summary>Whether the night that runs now is a blood night.</summary>
    public bool BloodNight { get; set; }

    /// <summary>Whether today's night is a blood night, and tomorrow's.</summary>
    public bool BloodToday { get; set; }
    public bool BloodTomorrow { get; set; }

    /// <summary>
    /// Whether an eclipse turns the sky red today, and tomorrow. The day of each planned blood night has one; the day of a blood
    /// night that a fallen cave brings has none.
    /// </summary>
    public bool SkyRedToday { get; set; }
    public bool SkyRedTomorrow { get; set; }

    /// <summary>
    /// The last sol with a blood night, also tonight's or one that nobody played; 0 for none. A night that only looks like one
    /// (BloodDecor) doesn't count.
    /// </summary>
    public int LastBloodSol { get; set; }

    /// <summary>Whether a cave that fell during this night made it red; the raid stays as it was.</summary>
    public bool BloodDecor { get; private set; }

    /// <summary>Returns for tonight and the nights after it, "count" in all, whether each is a blood night.</summary>
    public bool[] RedForecast(int count)
    {
        bool[] red = new bool[Math.Max(0, count)];
        int last = LastBloodSol;
        for (int i = 0; i < red.Length; i++)
        {
            int sol = DifficultyIndex + i;
            // Today's night and tomorrow's stay as they are, even if the settings would now have another one there.
            if (i == 2) last = LastPlannedBlood(last, until: sol - 1);
            if (i == 0) red[i] = BloodToday;
            else if (i == 1) red[i] = BloodTomorrow;
            else red[i] = caveBloodSol >= 1 && caveBloodSol == sol || Scheduled(sol, last);
            if (red[i]) last = sol;
        }
        return red;
    }

    /// <summary>
    /// Whether a night will be a blood night. Known from the morning of the day before until the night begins; else null. Nothing
    /// asks for it so far.
    /// </summary>
    public bool? BloodKnown(int sol)
    {
        if (sol == DifficultyIndex + 1) return BloodTomorrow;
        return sol == DifficultyIndex && !IsNight ? BloodToday : null;
    }

    /// <summary>Whether it is day, and the sky turns red only tomorrow. Nothing asks for it so far.</summary>
    public bool OmenDay => !IsNight && SkyRedTomorrow && !SkyRedToday;

    /// <summary>Whether it is day, and an eclipse turns the sky red today.</summary>
    public bool EclipseDay => !IsNight && SkyRedToday;

    /// <summary>Whether the planet covers some of the sun right now.</summary>
    public bool Eclipsing => Eclipse.I is { Touching: true } eclipse && eclipse.Lives();

    /// <summary>How near the night is, from 0 to 1.</summary>
    public float DuskNow => Dusk();

    /// <summary>The light to which an eclipse darkens the day. The night's own is in <see cref="SkyGradients"/>.</summary>
    public Color NightLight => new(0.46f, 0.56f, 0.82f);
}
