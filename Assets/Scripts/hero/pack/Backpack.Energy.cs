namespace Tarnwel;

public sealed partial class Backpack
{
    /// <summary>Grams.</summary>
    [Unbuilt] public float Energy => 0;

    /// <summary>Whole grams that the shape holds.</summary>
    [Unbuilt] public int Capacity => 0;

    /// <summary>All lies still and nothing more fits.</summary>
    [Unbuilt] public bool Full => false;

    /// <summary>Grams that come in bit by bit; answers those taken.</summary>
    [Unbuilt] public float Pour(float amount) => 0;

    /// <summary>Grams that go out bit by bit; answers those given.</summary>
    [Unbuilt] public float Spend(float amount) => 0;

    /// <summary>Whole grams at once.</summary>
    [Unbuilt] public void Stock(int n) { }
    [Unbuilt] public void Take(int n) { }

    /// <summary>Fills an empty backpack at once.</summary>
    [Unbuilt] public void Settle(float energy) { }

    /// <summary>A hit knocks grams out; answers where.</summary>
    [Unbuilt] public Vector2 Burst(float grams) => default;
    [Unbuilt] public void Clear() { }
}
