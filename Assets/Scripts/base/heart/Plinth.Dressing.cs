namespace Tarnwel;

// The sand that buries the ruin, what grows over it, its debris, and later the moss.
public partial class Plinth
{
    /// <summary>How far the ruin is dug out. What a raid has ruined isn't buried.</summary>
    public float Dig => Razed ? 1 : Maths.Clamp01(Fixed / Math.Max(Cfg.sandShare, 0.01f));

    /// <summary>How far it is welded, which follows the digging.</summary>
    public float Mend
    {
        get
        {
            if (Razed || Ready) return Fixed;
            float digging = Math.Clamp(Cfg.sandShare, 0.01f, 0.9f);
            return Maths.Clamp01((Fixed - digging) / (1 - digging));
        }
    }

    [Unbuilt] void MakeDressing() { }
    [Unbuilt] void ShowSand() { }
    [Unbuilt] void ShowOvergrowth() { }

    /// <summary>Forgets what has already fallen off.</summary>
    [Unbuilt] void DressAnew() { }
    [Unbuilt] void Dress(float dt) { }
}
