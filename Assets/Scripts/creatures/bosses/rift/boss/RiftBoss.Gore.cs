namespace Tarnwel;

// The dead flesh melts in the maw, floods the ground in front of it, and dries to a stain that stays.
public partial class RiftBoss
{
    const float GORE_FPS = 12, GORE_SHRINK_FPS = 8;

    /// <summary>The columns of the rock's sheet on which the melting flesh and the pool stand.</summary>
    const int GORE_MELT_COL = 210, GORE_POOL_COL = 18;

    /// <summary>Frames of the flesh that melts, of the pool that spreads, and of the pool that dries to a stain.</summary>
    Sprite[] goreMelt, goreFlow, goreShrink;
    SpriteRenderer goreMeltSr, gorePoolSr;

    /// <summary>Seconds since the flesh began to melt; −1 while nothing moves.</summary>
    float goreT = -1;

    bool GoreLoad()
    {
        (goreMelt, goreFlow, goreShrink) =
            (Tex.Maybe("rift_gore_melt" + Suffix), Strips("rift_gore_flow", 3), Strips("rift_gore_shrink", 2));
        if (goreMelt != null && goreFlow != null && goreShrink != null) return true;
        Log.Error("Босс-Глаз: нет лент гибели Sprites/rift_gore_*" + RiftArt.REPAINT);
        return false;
    }

    /// <summary>Joins the frames of numbered sheets; null if a sheet is missing.</summary>
    static Sprite[] Strips(string name, int parts)
    {
        Sprite[][] strips = [.. Enumerable.Range(0, parts).Select(i => Tex.Maybe(name + i))];
        return strips.Contains(null) ? null : [.. strips.SelectMany(strip => strip)];
    }

    void GoreStart()
    {
        if (!GoreLoad()) return;
        goreMeltSr = Part("gore_melt", goreMelt[0], SheetLocal(GORE_MELT_COL, RiftArt.BH), Band + L_SACK, World.LitMaterial);
        GorePool(goreFlow[0]);
        goreT = 0;
    }

    void GorePool(Sprite shown)
    {
        gorePoolSr ??= Part("gore_pool", shown, SheetLocal(GORE_POOL_COL, RiftArt.BH), Band + L_GORE_POOL, World.LitMaterial);
        (gorePoolSr.Sprite, gorePoolSr.FlipX) = (shown, side < 0);
    }

    void GoreTick(float dt)
    {
        if (goreT < 0) return;
        goreT += dt;
        float drying = goreT - goreFlow.Length / GORE_FPS;
        if (drying < 0)
        {
            GorePool(Tex.Pick(goreFlow, (int)(goreT * GORE_FPS)));
            goreMeltSr.Sprite = Tex.Pick(goreMelt, (int)(goreT * GORE_FPS));
            return;
        }
        goreMeltSr?.Object.Discard();
        goreMeltSr = null;
        int frame = (int)(drying * GORE_SHRINK_FPS);
        GorePool(Tex.Pick(goreShrink, frame));
        if (frame >= goreShrink.Length - 1) goreT = -1;
    }

    /// <summary>Shows the dried stain at once, for a boss that died before the party was saved.</summary>
    void GoreRestore()
    {
        if (gorePoolSr == null && GoreLoad()) GorePool(goreShrink[^1]);
    }
}
