namespace Tarnwel;

// Where a boss's spit has struck, a glow runs over the hull and sparks fly.
public partial class TitanField
{
    /// <summary>Seconds that the glow lasts, as in SpriteHit.glsl.</summary>
    const float SPIT_FX = 1.5f;

    /// <summary>Seconds in which the sparks are thrown.</summary>
    const float SPARK_TIME = 0.6f;
    const int SPARKS = 46;

    /// <summary>Pixels from the place that was struck within which sparks start.</summary>
    const float SPARK_SPREAD = 46;

    static readonly Color SPARK_PINK = new Color32(255, 214, 236);
    static readonly int CenterId = Shaders.Id("_Center"), HitTId = Shaders.Id("_HitT");

    /// <summary>Seconds since the spit; −1 without a glow.</summary>
    float spitT = -1;

    /// <summary>Place that the spit has struck, in pixels from the titan's feet.</summary>
    Vector2 spitAt;

    /// <summary>Sparks that are still to be thrown.</summary>
    int sparkLeft;
    Material hitMat;

    /// <summary>Copies of the titan's layers, on which the glow is drawn; null until the first spit.</summary>
    SpriteRenderer[] hitCopies;

    void SpitFx(float dt)
    {
        if (spitT < 0) return;
        spitT += dt;
        if (spitT >= SPIT_FX) spitT = -1;
        if (hitCopies == null) MakeHitCopies();

        var at = Body.Position + spitAt;
        hitMat.Values.Set(CenterId, new Vector4(at, 0, 0));
        hitMat.Values.Set(HitTId, spitT);
        for (int i = 0; i < hitCopies.Length; i++)
        {
            var (copy, layer) = (hitCopies[i], TitanLayers[i]);
            copy.Enabled = spitT >= 0 && layer.Enabled;
            (copy.Sprite, copy.FlipX, copy.Color) = (layer.Sprite, layer.FlipX, Color.White.WithAlpha(layer.Color.A));
            (copy.SortingLayer, copy.Order) = (layer.SortingLayer, layer.Order);
        }
        for (int n = Math.Min(sparkLeft, Maths.CeilInt(SPARKS * dt / SPARK_TIME)); n > 0; n--, sparkLeft--) SpitSpark(at);
    }

    void MakeHitCopies()
    {
        // Depth: slightly in front of the layer that is copied.
        const float IN_FRONT = -0.02f;
        hitMat = new(Assets.Load<Material>("Materials/SpriteHit"));
        hitCopies = Array.ConvertAll(TitanLayers, layer => layer.Object.AddSprite("spitHit", hitMat));
        OwnedAssets.Hold(Object, hitMat);
        foreach (var copy in hitCopies)
        {
            copy.Object.LocalZ = IN_FRONT;
            OwnedAssets.Hold(Object, copy.Object);
        }
    }

    static void SpitSpark(Vector2 at) => Motes.Emit(
        at + SharedRandom.InCircle * SPARK_SPREAD, SharedRandom.OnCircle * Vary(30, 90) + new Vector2(0, 40),
        life: Vary(0.25f, 0.6f), SharedRandom.Chance(0.5f) ? Color.White : SPARK_PINK, size: 1,
        accel: new(0, -260), drag: 0.3f, order: ORDER + 9, unlit: true, floor: 0.5f);
}
