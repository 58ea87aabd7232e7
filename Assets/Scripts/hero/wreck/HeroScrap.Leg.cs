namespace Tarnwel;

// The leg of a blown-up walker that is left standing and buckles.
public partial class HeroScrap
{
    /// <summary>Seconds in which the leg buckles.</summary>
    const float BUCKLE_TIME = 0.35f;

    /// <summary>Share of its height by which the buckling leg is squashed, and how many seconds the squash lasts.</summary>
    const float BUCKLE_SQUASH = 0.1f, SQUASH_TIME = 0.56f;

    /// <summary>The picture of the buckled leg, and how far it has faded in, 0 to 1.</summary>
    SpriteRenderer brace;
    float blend;

    /// <summary>Seconds since the leg began to buckle, −1 before.</summary>
    float buckleT = -1;

    public void InitChassis(float x, Sprite pose, Sprite braced, int face)
    {
        X = x;
        Dress(pose, face);
        brace = Spr.Object.AddSprite("brace", Spr.Material, Band + L_MAIN + 1, braced);
        brace.FlipX = Spr.FlipX;
        brace.Color = Color.White.WithAlpha(0);
    }

    public void Buckle()
    {
        buckleT = 0;
        cooling = true;
        World.I.GroundPuff(Pos + new Vector2(0, 3));
    }

    void Stand(float dt, float sink)
    {
        float squash = 0;
        if (buckleT >= 0)
        {
            buckleT += dt;
            blend = Ease.Smooth(buckleT / BUCKLE_TIME);
            squash = BUCKLE_SQUASH * Maths.Sin(Maths.PI * Maths.Clamp01(buckleT / SQUASH_TIME));
        }
        Spr.Object.LocalPosition = new(0, -sink);
        Spr.Object.Scale = new(1 + 0.5f * squash, 1 - squash);
    }
}
