namespace Tarnwel;

/// <summary>What a warlord's gunners can besiege.</summary>
public interface ISiegeTarget
{
    /// <summary>World x from which the besiegers keep their distance.</summary>
    float SiegeX { get; }

    /// <summary>Whether it hasn't been beaten yet.</summary>
    bool Standing { get; }

    /// <summary>Whether shots can hit it now.</summary>
    bool Open { get; }

    /// <summary>World x of the edge that faces x.</summary>
    float EdgeX(float x);

    /// <summary>Where gunners aim.</summary>
    Vector2 Mouth { get; }

    /// <summary>The place where a shot from here lands.</summary>
    Vector2 HitPoint(Vector2 from);

    /// <param name="side">Side of the map to which the shooter's squad belongs. It makes no difference to any target.</param>
    /// <param name="who">The shooter, for the statistics; may be null.</param>
    void Damage(float dmg, int side, Entity who);

    /// <summary>Shows a hit: a rocket's, a laser's, or else a bullet's.</summary>
    void HitFx(Vector2 at, bool rocket, bool laser);

    /// <summary>Called when the besiegers have left, whether the target still stands or not.</summary>
    void SiegeOver();
}
