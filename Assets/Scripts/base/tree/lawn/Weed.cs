namespace Tarnwel;

/// <summary>The weed by the plinth. It drinks and swells until it bursts.</summary>
[NotSaved("сорняк: пишется вместе с деревом (TreeCore.Capture)")]
public sealed partial class Weed : Entity
{
    public const float HALF = 22;

    [Unbuilt] public bool Alive => false;

    /// <summary>Nothing is left of it.</summary>
    [Unbuilt] public bool Gone { get; private set; }
    [Unbuilt] public float RootX => 0;

    /// <summary>The side that it leans to.</summary>
    [Unbuilt] public int Dir { get; private set; }

    /// <summary>How watered it looks, 0 to 1.</summary>
    [Unbuilt] public float Drink { get; private set; }

    /// <summary>Grams poured into it.</summary>
    [Unbuilt] public float Fill { get; private set; }
    [Unbuilt] public int PopDay { get; private set; }

    [Unbuilt] public void Init(float x, int dir) { }

    /// <summary>Somebody waters it in this frame.</summary>
    [Unbuilt] public void Water() { }
    [Unbuilt] public void Rupture() { }
    [Unbuilt] public void Restore(float drink, float fill, bool stain, int popDay) { }
}
