namespace Tarnwel;

/// <summary>A long run that counts what piles up.</summary>
public sealed partial class Soak : Component
{
    public static Soak I;
    public static bool On => I.Lives();

    /// <summary>Reads a launch key into the length and the interval; true when it asks for the run.</summary>
    [Unbuilt] public static bool Parse(string arg, ref float soakMinutes, ref float soakEvery) => false;
    [Unbuilt] public static Soak Begin(SceneObject parent, float soakMinutes, float soakEvery) => null;

    /// <summary>Drives the hero to and fro.</summary>
    [Unbuilt] public void Patrol(World w, float delta) { }
}
