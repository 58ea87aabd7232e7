namespace Tarnwel;

// A hit that knocks out energy makes it burst into a shield that shoves creatures away.
public partial class Protagonist
{
    /// <summary>Seconds for which lightning keeps the mast up.</summary>
    float boltMast;

    /// <summary>Lightning has struck the mast.</summary>
    [Unbuilt] public void CatchLightning() { }

    [Unbuilt] void ShieldFx(float dt) { }
    [Unbuilt] void PackFlash(float dt) { }
}
