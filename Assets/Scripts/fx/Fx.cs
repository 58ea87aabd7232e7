using System.Reflection;

namespace Tarnwel;

/// <summary>The numbers of all effects: what they are in code, what was changed, and the effects' own clock.</summary>
public static partial class Fx
{
    /// <summary>Limits for <see cref="Speed"/>.</summary>
    const float SLOWEST = 0.05f, FASTEST = 4;

    /// <summary>Classes of effects in the order in which their knobs are listed; others follow by name.</summary>
    static readonly string[] ORDER =
    [
        "Absorb", "AcidHiss", "DroneJet", "Flash", "Furrow", "Gravel", "InviteLights", "OrbDeath", "HoloSpiral", "HoloIron",
        "Puff", "Rubble", "ScrapeDust", "Sow", "Spit", "Spray", "Vapor", "WindGrit",
    ];

    /// <summary>True while the effect designer shows effects, which then run by its clock.</summary>
    [Lasting(Because.TOOL)] public static bool Preview;

    /// <summary>Factor on <see cref="Dt"/> in the designer; 1 is real time.</summary>
    [Lasting(Because.TOOL)] public static float Speed = 1;

    /// <summary>The ground on which the designer shows effects, far from all play.</summary>
    public static readonly Vector2 SPOT = new(100_000, 0);

    /// <summary>Seconds by which the designer has moved the effects' clock ahead of the world's.</summary>
    [Lasting(Because.TOOL)] static float ahead;

    [Lasting(Because.ONCE)] static List<Knob> all;

    /// <summary>Seconds since the last frame, for effects.</summary>
    public static float Dt => Preview ? Time.RealDelta * Math.Clamp(Speed, SLOWEST, FASTEST) : Time.Delta;

    /// <summary>Time now in seconds, for effects. It grows by <see cref="Dt"/> in every frame, in the designer too.</summary>
    public static float Now => WorldTime.Now + ahead;

    /// <summary>Called in every frame in which the designer shows effects.</summary>
    public static void RunAhead() => ahead += Dt - Time.Delta;

    /// <summary>
    /// Seconds since the last frame, for an effect at x that can hurt. While the designer is open the game's own effects wait,
    /// and only those on the designer's ground go on.
    /// </summary>
    public static float DtAt(float x) => x > SPOT.X / 2 ? Dt : Time.Delta;

    /// <summary>
    /// Returns the age of a particle or a flash after dt seconds. Its first frame takes half of its life at most: a long one would
    /// else take it all, and nobody would see it.
    /// </summary>
    public static float Older(float age, float life, float dt) => age > 0 ? age + dt : Math.Min(dt, life / 2);

    /// <summary>
    /// Rounds the number of particles that are due in this frame up or down at random, so that as many appear per second in short
    /// frames as in long ones.
    /// </summary>
    public static int Count(float due) => (int)(SharedRandom.Value + due);

    public static IReadOnlyList<Knob> All => all ??= Scan();

    /// <summary>How many knobs differ from the code.</summary>
    public static int MovedCount => All.Count(k => k.Moved);

    /// <summary>The knobs of one effect class.</summary>
    public static List<Knob> Of(string owner) => [.. All.Where(k => k.Owner == owner)];
    /// <summary>Whether a knob of this effect class differs from the code.</summary>
    public static bool Changed(string owner) => All.Any(k => k.Owner == owner && k.Moved);

    public static void Reset(string owner)
    {
        foreach (var knob in Of(owner)) knob.Reset();
    }

    /// <summary>Resets all knobs. If they are saved then, none stays in the file, whoever turned it.</summary>
    public static void ResetAll()
    {
        foreach (var knob in All)
        {
            knob.Reset();
            knob.Saved = null;
        }
    }

    /// <summary>Returns the changed knobs as lines of source code, which make their values the defaults.</summary>
    public static string Dump()
    {
        string lines = string.Concat(All.Where(k => k.Moved).Select(k => k.Line + "\n"));
        return lines == "" ? "правок нет" : lines;
    }

    static List<Knob> Scan()
    {
        // A class that isn't in the list has the index −1, which as a uint comes last.
        var marked = typeof(Fx).Assembly.GetTypes()
            .Where(t => !t.ContainsGenericParameters)
            .OrderBy(t => (uint)Array.IndexOf(ORDER, t.Name)).ThenBy(t => t.Name, StringComparer.Ordinal)
            .SelectMany(t => t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(f => f.IsDefined(typeof(KnobAttribute)));
        var found = new List<Knob>();
        foreach (var field in marked)
            if (field.GetValue(null) is float or int or Color) found.Add(new(field));
            else Log.Error($"Fx: ручка {field.DeclaringType.Name}.{field.Name} не число и не цвет — такие не подбираются");
        return found;
    }
}
