using System.Text;

namespace Tarnwel;

// Plans what each night would bring. The plans use dice of their own, so they change nothing in the world.
public sealed partial class RaidRange
{
    const int NIGHTS = 30;

    /// <summary>Seconds from one planning to the next while a night waits to be played: any setting may have changed who comes.</summary>
    const float RECOUNT_EVERY = 0.5f;

    /// <summary>Plan of each night; index 0 is the first night.</summary>
    readonly RaidPlan.Night[] plans = new RaidPlan.Night[NIGHTS];

    /// <summary>For each night, the number of the last blood night before it; 0 for none.</summary>
    readonly int[] lastRed = new int[NIGHTS];

    /// <summary>Real time in seconds at which the plans were made last.</summary>
    double countedAt = double.NegativeInfinity;

    /// <summary>
    /// All nights in a short text: who comes when, how fast and with which parts, which nights are blood nights, and the settings
    /// that decide how early a crowd leaves a far cave. It tells whether anything has changed.
    /// </summary>
    string countedKey = "";

    RaidPlan.Night ChosenPlan => plans[night - 1];

    /// <summary>Plans all nights again. If that changes them, a night that waits to be played is prepared again.</summary>
    void Recount()
    {
        int red = 0;
        for (int i = 0; i < NIGHTS; i++)
        {
            lastRed[i] = red;
            plans[i] = RaidPlan.Plan(RaidPlan.Open(w.RaidSeed, i + 1, red));
            if (plans[i].Blood) red = i + 1;
        }
        countedAt = Time.RealNow;
        string key = KeyOf(plans);
        if (key == countedKey) return;
        bool first = countedKey == "";
        countedKey = key;
        ribbonKey = default;   // has the film drawn again
        if (!first && hold) Arm();
        else Paint();
    }

    static string KeyOf(RaidPlan.Night[] nights)
    {
        var key = new StringBuilder($"{World.DayLength} {World.NightLength} {GameConfig.I.rifts.farArrive} ");
        foreach (var plan in nights)
        {
            key.Append(plan.Exits.Count).Append(plan.Blood ? 'b' : '.');
            foreach (var exit in plan.Exits)
                key.Append(exit.Breed.Name).Append(exit.Chassis?.Sheet).Append(exit.Body?.Sheet).Append(exit.Base)
                    .Append(RaidPlan.SpeedOf(exit));
        }
        return key.ToString();
    }
}
