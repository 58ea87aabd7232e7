namespace Tarnwel;

// The heat of boiling bodies: a layer over each of their pictures, on which the back glows and blisters.
public sealed partial class OxygenBoil
{
    static readonly int CLOCK = Shaders.Id("_Clock");

    /// <summary>The layers. As many as "glowing" are in use.</summary>
    readonly List<SpriteRenderer> glows = [];
    int glowing;
    Material heat;

    /// <param name="k">How strongly the creature boils, 0 to 1.</param>
    void Glow(Body b, float k)
    {
        foreach (var r in b.Src)
        {
            // A picture in another material is under the ground, for example.
            if (!r.Lives() || !r.Seen || !Shows(r) || r.Material != World.LitMaterial) continue;
            if (glowing == glows.Count)
                glows.Add(Object.AddSprite("OxygenBoilHeat", heat ??= Assets.Load<Material>("Materials/BoilHeat")));
            var glow = glows[glowing++];
            (glow.Sprite, glow.FlipX, glow.FlipY, glow.ShownPart) = (r.Sprite, r.FlipX, r.FlipY, r.ShownPart);
            (glow.SortingLayer, glow.Order, glow.Masking, glow.Enabled) = (r.SortingLayer, r.Order, r.Masking, true);
            // By age, a layer that is used again would lie behind a younger creature.
            glow.LiesOn = r;
            glow.Color = Color.White.WithAlpha(k * r.Color.A);
            var (hot, cold) = (glow.Object, r.Object);
            (hot.Position, hot.Angle, hot.Scale) = (cold.Position, cold.Angle, cold.WorldScale);
        }
    }

    /// <summary>Hides the layers that no body needs any more.</summary>
    void EndGlow()
    {
        for (int i = glowing; i < glows.Count && glows[i].Enabled; i++) (glows[i].Enabled, glows[i].LiesOn) = (false, null);
        if (glowing > 0) heat.Values.Set(CLOCK, WorldTime.Now);
        glowing = 0;
    }
}
