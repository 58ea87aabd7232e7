namespace Tarnwel;

/// <summary>The numbers of all effects: what they are in code, what was changed, and the effects' own clock.</summary>
public static partial class Fx
{
    /// <summary>The effect designer shows effects; they run by its clock at its speed.</summary>
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static bool Preview;
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")] public static float Speed = 1;

    /// <summary>The time since the last frame, and the time now, for effects.</summary>
    public static float Dt => Preview ? Time.RealDelta * Math.Clamp(Speed, 0.05f, 4) : Time.Delta;
    [Unbuilt] public static float Now => 0;

    [Unbuilt] public static IReadOnlyList<Knob> All => [];

    /// <summary>How many knobs differ from the code.</summary>
    [Unbuilt] public static int MovedCount => 0;

    /// <summary>The knobs of one effect class.</summary>
    [Unbuilt] public static List<Knob> Of(string owner) => [];
    [Unbuilt] public static bool Changed(string owner) => false;
    [Unbuilt] public static void Reset(string owner) { }
    [Unbuilt] public static void ResetAll() { }
    [Unbuilt] public static void Load() { }
    [Unbuilt] public static void Save() { }
}
