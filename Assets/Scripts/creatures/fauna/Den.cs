namespace Tarnwel;

/// <summary>A lair that peaceful animals live in. Its mouth opens to where it faces.</summary>
public partial class Den : Entity
{
    /// <summary>0 to 2, or −1 for the grotto.</summary>
    public int Variant { get; private set; }
    public int Facing { get; private set; } = 1;

    /// <summary>Half the width of its picture.</summary>
    public float Wide { get; private set; }

    /// <summary>The side of the map it is on.</summary>
    public int Side => Maths.Side(X);

    /// <summary>Half the widest den, and the tallest.</summary>
    [Unbuilt] public static float Half => 0;
    [Unbuilt] public static float Tall => 0;

    /// <summary>The inner end of the mouth.</summary>
    [Unbuilt] public float DeepX => 0;
    [Unbuilt] public float DoorX(float half) => 0;

    [Unbuilt] public void Init(float x, int facing, int variant) => X = x;
    [Unbuilt] public void InitGrot(float x, int facing) { }

    /// <summary>A move from here to there goes in, or out of its door.</summary>
    [Unbuilt] public bool Entering(float from, float to, float half) => false;
    [Unbuilt] public bool Passing(float from, float to, float half) => false;
}
