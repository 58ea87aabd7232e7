namespace Tarnwel;

/// <summary>Glowing pollen that sifts down and lies around a fallen cave.</summary>
[NotSaved("пыльца твари: сроки пишет мир, покров наметается заново")]
public sealed partial class MonsterPollen : Component
{
    public static MonsterPollen I;

    /// <summary>How many colours the grains have.</summary>
    [Unbuilt] public static int Tones => 3;

    /// <param name="settled">At once as thick as it gets.</param>
    [Unbuilt] public static void Ensure(World world, bool settled) { }
    [Unbuilt] public static void Blow(Vector2 at, float radius, float power) { }

    /// <summary>The colours of one grain and of the glow around it.</summary>
    /// <param name="tw">How often it twinkles; steady at 0.</param>
    [Unbuilt]
    public static void Look(int tone, float tw, float phase, float time, out Color32 halo, out Color body) =>
        (halo, body) = (default, default);
}
