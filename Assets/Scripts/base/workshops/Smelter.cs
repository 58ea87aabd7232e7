namespace Tarnwel;

/// <summary>The workshop that melts miners down and casts the rocket's engine.</summary>
[NotSaved("плавильня: плату и готовность пишет запись ракеты, место — карта мира")]
public sealed partial class Smelter : Entity
{
    /// <summary>The rocket has its engine already.</summary>
    public bool Shipped;

    [Unbuilt] public static Smelter Create(SceneObject parent, float x) => null;
    [Unbuilt] public void Tick(float dt) { }

    [Unbuilt] public bool Started => false;

    /// <summary>The engine is finished and waits.</summary>
    [Unbuilt] public bool Ready => false;

    /// <summary>A drone has it in the air.</summary>
    [Unbuilt] public bool CargoLifted => false;

    /// <summary>Hands the engine to a free drone; told about the picture once it stands.</summary>
    [Unbuilt]
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, float dropY,
        Action<SpriteRenderer> delivered) => false;

    /// <summary>Starts as if both miners had come and were paid.</summary>
    [Unbuilt] public void Launch() { }
    [Unbuilt] public void Rush() { }

    /// <summary>Robots that it holds are added to the list.</summary>
    [Unbuilt] public RocketFactorySave Capture(List<RobotSave> robots) => new();
    [Unbuilt] public void Restore(RocketFactorySave s) { }
}
