namespace Tarnwel;

/// <summary>A jet of fire.</summary>
[NotSaved("струя огня: гаснет вместе с миром")]
public sealed partial class Flamethrower : Component
{
    /// <summary>What kind of jet it is.</summary>
    public sealed partial class Profile
    {
        public float Reach = 90;

        public static Profile Pet() => new();
    }

    public Profile Prof;

    /// <summary>A creature burns after so many seconds in the flame.</summary>
    public float IgniteAfter = 0.4f;

    /// <summary>Taken each second from creatures that can't burn.</summary>
    public float Damage = 2;
    public Vector2 DrawShift;

    /// <summary>Something still burns.</summary>
    [Unbuilt] public bool Busy => false;

    [Unbuilt] public static Flamethrower Create(SceneObject parent, int order, Profile prof) => null;

    /// <summary>Where to aim to hit a creature on the move.</summary>
    [Unbuilt] public Vector2 Aim(Vector2 from, Enemy e) => from;
    [Unbuilt] public void Tick(float dt, bool fire, Vector2 at, Vector2 dir, float groundY, bool shown) { }
}
