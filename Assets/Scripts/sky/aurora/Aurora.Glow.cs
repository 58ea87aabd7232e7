namespace Tarnwel;

// Creatures shine in the colours of the northern lights from the top down: each of their lit pictures gets a glowing copy.
public sealed partial class Aurora
{
    static readonly int GlowId = Shaders.Id("_AuroraGlow"), GlowAId = Shaders.Id("_AuroraGlowA"),
        GlowBId = Shaders.Id("_AuroraGlowB");
    static readonly int GlowRectId = Shaders.Id("_GlowRect"), GlowPxId = Shaders.Id("_GlowPx"),
        GlowSpanId = Shaders.Id("_GlowSpan");

    /// <summary>A creature, its lit pictures, and a glowing copy of each.</summary>
    sealed record Halo(Enemy Of, SpriteRenderer[] Lit, SpriteRenderer[] Copies);

    readonly List<Halo> glows = [];
    readonly HashSet<Enemy> glowing = [];
    Material glowMat;

    /// <summary>Whether a sprite only draws this glow, and so isn't part of a creature's body.</summary>
    public static bool IsGlow(SpriteRenderer sr) => I.Lives() && I.glowMat.Lives() && sr.Material == I.glowMat;

    protected override void OnLate()
    {
        if (World.I.Alive() is not { } w) return;
        float glow = seen * Math.Max(Cfg.glow, 0);
        Shaders.Values.Set(GlowId, glow);
        if (glow <= FAINT)
        {
            ClearGlows();
            return;
        }
        if ((glowMat ??= Assets.Load<Material>("Materials/AuroraGlow")) == null) return;
        Shaders.Values.Set(GlowAId, ColorField.ToColor(Cfg.green));
        Shaders.Values.Set(GlowBId, ColorField.ToColor(Cfg.edge));
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && glowing.Add(enemy)) glows.Add(GlowLayers(enemy));
        foreach (var halo in glows)
            if (halo.Of.Lives()) Glow(halo);
            else glowing.Remove(halo.Of);
        glows.RemoveAll(static halo => !halo.Of.Lives());
    }

    Halo GlowLayers(Enemy enemy)
    {
        var lit = enemy.Object.GetAll<SpriteRenderer>(inactiveToo: true).Where(sr => sr.Material == World.LitMaterial).ToArray();
        return new(enemy, lit, Array.ConvertAll(lit, sr => sr.Object.AddSprite("AuroraGlow", glowMat, shown: false)));
    }

    /// <summary>Updates a creature's glowing copies.</summary>
    static void Glow(Halo halo)
    {
        var span = new Vector4(float.MaxValue, float.MinValue, 0, 0);
        foreach (var sr in halo.Lit)
            if (Shows(sr)) (span.X, span.Y) = (Math.Min(span.X, sr.Bounds.Y), Math.Max(span.Y, sr.Bounds.Y + sr.Bounds.H));
        for (int i = 0; i < halo.Lit.Length; i++)
        {
            var (body, copy) = (halo.Lit[i], halo.Copies[i]);
            if (!copy.Lives()) continue;
            copy.Enabled = Shows(body) && body.Color.A > 0.01f;
            if (copy.Enabled) Mirror(body, copy, span);
        }
    }

    static bool Shows(SpriteRenderer sr) => sr.Lives() && sr.Enabled && sr.Sprite.Lives();

    /// <summary>
    /// Makes a copy look like its picture. span: the creature's lowest and highest point, between which the glow fades.
    /// </summary>
    static void Mirror(SpriteRenderer body, SpriteRenderer copy, Vector4 span)
    {
        var (sprite, color) = (body.Sprite, body.Color);
        (copy.Sprite, copy.FlipX, copy.FlipY, copy.Masking) = (sprite, body.FlipX, body.FlipY, body.Masking);
        (copy.SortingLayer, copy.Order, copy.ShownPart) = (body.SortingLayer, body.Order, body.ShownPart);
        copy.Color = Color.White.WithAlpha(color.A * Math.Max(color.R, Math.Max(color.G, color.B)));
        Vector2 texel = new(1f / sprite.Texture.Width, 1f / sprite.Texture.Height), corner = new(sprite.Rect.X, sprite.Rect.Y);
        var end = (corner + sprite.Rect.Size) * texel;
        copy.Values.Set(GlowRectId, new Vector4(corner * texel, end.X, end.Y));
        copy.Values.Set(GlowPxId, new Vector4(texel, 0, 0));
        copy.Values.Set(GlowSpanId, span);
    }

    void ClearGlows()
    {
        foreach (var halo in glows)
            foreach (var copy in halo.Copies)
                copy.Alive()?.Object.Discard();
        glows.Clear();
        glowing.Clear();
    }
}
