/*
 * Answers what a siege asks of a cave: where it is, whether it stands, and how it takes damage.
 */
namespace Tarnwel;

public partial class Cave
{
    public float SiegeX => X;
    /// <summary>
    /// A falling cave no longer counts as standing, even while Alive is still true.
    /// </summary>
    public bool Standing => Alive && !Falling;
    public bool Open => true;
    [Unbuilt] public float EdgeX(float x) => 0;
    [Unbuilt] public Vector2 Mouth => default;
    [Unbuilt] public Vector2 HitPoint(Vector2 from) => default;
    [Unbuilt] public void Damage(float dmg, int side, Entity who) { }
    [Unbuilt] public void HitFx(Vector2 at, bool rocket, bool laser) { }
    [Unbuilt] public void SiegeOver() { }
}
