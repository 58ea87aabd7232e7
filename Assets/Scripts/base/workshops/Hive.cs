namespace Tarnwel;

/// <summary>The workshop where bees print the rocket's nose.</summary>
[NotSaved("улей: плату и готовность пишет запись ракеты, место — карта мира")]
public sealed partial class Hive : Entity
{
    /// <summary>The rocket has its nose already.</summary>
    public bool Shipped;

    [Unbuilt] public static Hive Create(SceneObject parent, float x) => null;
    [Unbuilt] public void Init(float x) => X = x;
    [Unbuilt] public void Tick(float dt) { }

    [Unbuilt] public bool Started => false;

    /// <summary>The nose is finished and waits.</summary>
    [Unbuilt] public bool Ready => false;

    /// <summary>A drone has it in the air.</summary>
    [Unbuilt] public bool CargoLifted => false;

    /// <summary>Hands the nose to a free drone; told about the picture once it stands.</summary>
    [Unbuilt]
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, int clampLayer, float dropY,
        Action<SpriteRenderer> delivered) => false;

    /// <summary>Finishes the nose at once.</summary>
    [Unbuilt] public void Rush() { }

    /// <summary>Robots that it holds are added to the list.</summary>
    [Unbuilt] public RocketFactorySave Capture(List<RobotSave> robots) => new();
    [Unbuilt] public void Restore(RocketFactorySave s) { }
}
