namespace Tarnwel;

// A white highlight on the machine that the pilot can board: the titan or the walker.
public partial class TitanField
{
    /// <summary>Maximum number of the walker's layers that are whitened.</summary>
    const int WALKER_VEILS = 4;

    readonly List<SpriteRenderer> walkerLayers = [];

    /// <summary>The white copies over the empty walker's own layers, while it goes by itself, and over the titan's.</summary>
    readonly SpriteRenderer[] walkerVeils = new SpriteRenderer[WALKER_VEILS];
    SpriteRenderer[] titanVeils;

    /// <summary>The white copy over the flat picture that stands for an empty walker which doesn't move.</summary>
    SpriteRenderer boardVeil;

    /// <summary>The titan's own pictures, without those that lie over them.</summary>
    SpriteRenderer[] TitanLayers => field ??=
        Array.FindAll(rig.Object.GetAll<SpriteRenderer>(inactiveToo: true), layer => layer.Object.Parent == rig.Object);

    void Whiten()
    {
        var strength = GameConfig.I.highlight;
        bool invites = Invites;
        float titan = invites && swap.InHero ? Maths.Clamp01(strength.titan) : 0;
        float walker = invites && swap.InTitan ? Maths.Clamp01(strength.walker) : 0;

        titanVeils ??= new SpriteRenderer[TitanLayers.Length];
        for (int i = 0; i < titanVeils.Length; i++) Veil(ref titanVeils[i], TitanLayers[i], titan);

        VeilAbove(ref boardVeil, swap.HeroBoard, walker, above: 1);
        swap.WalkerLayers(walkerLayers);
        for (int i = 0; i < WALKER_VEILS; i++)
            VeilAbove(ref walkerVeils[i], i < walkerLayers.Count ? walkerLayers[i] : null, walker, above: 2);
    }

    /// <summary>Removes the white copies from the titan's rig and from the walker, which both outlast this component.</summary>
    void DropVeils()
    {
        foreach (var veil in (IEnumerable<SpriteRenderer>)[.. titanVeils ?? [], .. walkerVeils, boardVeil])
            veil.Alive()?.Object.Discard();
    }

    /// <summary>Like Veil, but with a sorting order above the picture's own.</summary>
    static void VeilAbove(ref SpriteRenderer veil, SpriteRenderer host, float k, int above)
    {
        // The slot may still hold the veil of another walker's layer.
        if (veil.Lives() && host.Lives() && veil.Object.Parent != host.Object)
        {
            veil.Object.Discard();
            veil = null;
        }
        Veil(ref veil, host, k);
        if (veil.Lives() && host.Lives()) veil.Order = host.Order + above;
    }

    /// <summary>Lays a white copy over a picture, as strong as k, 0 to 1. The copy is made when first needed.</summary>
    public static void Veil(ref SpriteRenderer veil, SpriteRenderer host, float k)
    {
        const float FAINTEST = 0.002f;

        // Depth: slightly in front of the picture.
        const float IN_FRONT = -0.01f;
        float alpha = host.Lives() && host.Enabled && host.Sprite.Lives() ? host.Color.A * k : 0;
        if (alpha <= FAINTEST)
        {
            if (veil.Lives()) veil.Enabled = false;
            return;
        }
        if (!veil.Lives())
        {
            veil = host.Object.AddSprite("whiten", Assets.Load<Material>("Materials/SpriteWhite"));
            veil.Object.LocalZ = IN_FRONT;
        }
        // The stamp hides the veil again in the first frame in which nobody calls this.
        veil.Object.GetOrAdd<VeilStamp>().Frame = Time.Frame;
        (veil.Enabled, veil.Sprite, veil.FlipX, veil.Color) = (true, host.Sprite, host.FlipX, Color.White.WithAlpha(alpha));
        (veil.SortingLayer, veil.Order) = (host.SortingLayer, host.Order);
    }
}
