namespace Tarnwel;

/// <summary>The carousel, a workshop that makes the rocket's cabin.</summary>
[NotSaved("карусель: плату и готовность пишет запись ракеты, место — карта мира")]
public sealed partial class Centrifuge : Entity
{
    /// <summary>The rocket has its cabin already.</summary>
    public bool Shipped;

    [Unbuilt] public static Centrifuge Create(SceneObject parent, float x) => null;
    [Unbuilt] public void Init(float x) => X = x;
    [Unbuilt] public void Tick(float dt) { }

    [Unbuilt] public bool Started => false;

    /// <summary>The cabin is finished and waits.</summary>
    [Unbuilt] public bool Ready => false;

    /// <summary>A drone has it in the air.</summary>
    [Unbuilt] public bool CargoLifted => false;

    /// <summary>Hands the cabin to a free drone; told about the picture once it stands.</summary>
    [Unbuilt]
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, int clampLayer, float dropY,
        Action<SpriteRenderer> delivered) => false;

    /// <summary>Finishes the cabin at once.</summary>
    [Unbuilt] public void Rush() { }

    /// <summary>Robots that it holds are added to the list.</summary>
    [Unbuilt] public RocketFactorySave Capture(List<RobotSave> robots) => new();
    [Unbuilt] public void Restore(RocketFactorySave s) { }
}
