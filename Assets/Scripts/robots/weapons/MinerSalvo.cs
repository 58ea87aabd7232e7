namespace Tarnwel;

/// <summary>The rockets with which miners blast ore: they stick, smoulder and explode.</summary>
public partial class MinerSalvo : Component
{
    public interface ITarget
    {
        /// <summary>Where the next rocket is to stick.</summary>
        Vector2 SalvoHit();
        Color SalvoDust { get; }
        Color[] SalvoClods { get; }

        /// <summary>A rocket went off there; tells whether that was the last one needed.</summary>
        bool SalvoBlast(Vector2 at);
    }

    /// <summary>Salvos fired and rockets that went off.</summary>
    [Party] public static int Volleys { get; private set; }
    [Party] public static int Blasts { get; private set; }

    [Unbuilt] public static MinerSalvo Make(Robot by) => null;

    /// <summary>A miner holds it on a target, frame by frame.</summary>
    [Unbuilt] public void Fire(Vector2 from, ITarget at) { }
    [Unbuilt] public static void Blast(Vector2 at, Color dust, Color[] clods, float power = 1) { }
}
