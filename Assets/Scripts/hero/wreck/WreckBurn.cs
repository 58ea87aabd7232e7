namespace Tarnwel;

/// <summary>Holes, fire and weld on the hull of a lying wreck.</summary>
[NotSaved("огонь на развалинах героя: пока он лежит, партия не пишется (World.Settled)")]
public partial class WreckBurn : Component
{
    /// <summary>None without a picture of the hull.</summary>
    [Unbuilt] public static WreckBurn Begin(SpriteRenderer torso, Func<SpriteRenderer> armOf, SceneObject stage) => null;

    /// <summary>Shards fly, and a pile of scrap is left under the arm.</summary>
    /// <param name="groundRows">The picture of the arm has so many rows below the ground.</param>
    [Unbuilt]
    public void Scatter(Sprite arm, Vector2 rest, float scaleX, bool flip, int order, int groundRows, int facing) { }

    [Unbuilt] public void Repair() { }

    /// <summary>All holes are closed.</summary>
    [Unbuilt] public bool Welded => true;

    /// <summary>The pile crumbles while the arm rises.</summary>
    [Unbuilt] public void Lift(float k) { }
    [Unbuilt] public void Beam(Vector2 from, Vector2 to, float strength) { }

    /// <summary>The arm is back on its shoulder.</summary>
    [Unbuilt] public void Snap(Vector2 shoulder) { }

    /// <summary>Pilot and hatch burn with the hull, when they are seen.</summary>
    [Unbuilt] public void Die(SpriteRenderer pilot, SpriteRenderer hatch) { }
}
