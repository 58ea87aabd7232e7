namespace Tarnwel;

/// <summary>What a warlord's gunners can besiege.</summary>
public interface ISiegeTarget
{
    float SiegeX { get; }

    /// <summary>It is still to be fought.</summary>
    bool Standing { get; }

    /// <summary>It can be hit now.</summary>
    bool Open { get; }

    /// <summary>Its near edge, seen from a place.</summary>
    float EdgeX(float x);

    /// <summary>Where gunners aim.</summary>
    Vector2 Mouth { get; }

    /// <summary>Where a shot from there lands.</summary>
    Vector2 HitPoint(Vector2 from);
    void Damage(float dmg, int side, Entity who);
    void HitFx(Vector2 at, bool rocket, bool laser);

    /// <summary>The besiegers have left.</summary>
    void SiegeOver();
}
