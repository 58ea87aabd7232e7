namespace Tarnwel;

// A hit that knocks out energy makes it burst into a shield that shoves creatures away.
public partial class Protagonist
{
    [Unbuilt] void ShieldFx(float dt) { }
    [Unbuilt] void PackFlash(float dt) { }
}
