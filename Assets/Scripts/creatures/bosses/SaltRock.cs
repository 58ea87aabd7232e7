namespace Tarnwel;

/// <summary>The salt den at the end of the desert: claws first, and then the ooze.</summary>
public partial class SaltRock : Component, IMortarTarget, ISideBoss, ISiegeTarget
{
    public static SaltRock I;

    /// <summary>After so many seconds all claws die; 0 for never.</summary>
    [Lasting(Because.TOOL)]
    public static float DemoRiseIn;

    /// <summary>Dies as soon as the ooze is out.</summary>
    [Lasting(Because.TOOL)]
    public static bool DemoKill;

    public SaltMouth Mouth { get; private set; }

    [Unbuilt] public static void Spawn(SceneObject stage, int side, float line) { }

    /// <summary>Its pictures.</summary>
    [Unbuilt] public IReadOnlyList<SpriteRenderer> Pieces => [];

    /// <summary>Creatures come out when a hero is near.</summary>
    [Unbuilt] public void Prowl(float dt, World w) { }

    [Unbuilt] public float MaxHp => 0;
    [Unbuilt] public float HpNow => 0;
    [Unbuilt] public float HpLost => 0;

    /// <summary>The claws' hit points and places, and the ooze's crust.</summary>
    [Unbuilt]
    public void Capture(out float[] hp, out float[] at, out float[] crust) => hp = at = crust = [];
    [Unbuilt] public void Restore(float[] hp, float[] at, float[] crust) { }
    [Unbuilt] public void RestoreHp(float lost, bool wasDead) { }
    [Unbuilt] public void RestoreKilled() { }
}
