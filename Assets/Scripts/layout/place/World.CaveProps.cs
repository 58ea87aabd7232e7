using System.Collections;

namespace Tarnwel;

/// <summary>What grows around a cave sinks into the ground when the cave is gone.</summary>
public sealed partial class World
{
    /// <summary>Pixels from a cave within which props belong to it.</summary>
    const float CAVE_PROPS_REACH = 720;

    /// <summary>Seconds in which they sink and fade.</summary>
    const float CAVE_PROPS_FADE = 8;

    /// <summary>Pixels by which they sink.</summary>
    const float CAVE_PROPS_SINK = 100;

    public void DropCaveProps(float caveX)
    {
        for (int i = props.Count - 1; i >= 0; i--)
        {
            var prop = props[i];
            if (!prop.Lives() || Math.Abs(prop.X - caveX) >= CAVE_PROPS_REACH) continue;
            var kind = PropKit.Find(prop.Kind);
            if (kind.Zone != CAVE_ZONE) continue;
            props.RemoveAt(i);
            int bulk = propBulks.FindIndex(b => b.Prop && b.Title == kind.Title && Maths.Near(b.Offset, prop.X));
            if (bulk >= 0) propBulks.RemoveAt(bulk);
            if (Shown) StartRoutine(FadeProp(prop));
            else prop.Object.Discard();
        }
    }

    static IEnumerator FadeProp(Prop prop)
    {
        var start = prop.Object.Position;
        var parts = prop.Object.GetAll<SpriteRenderer>(true);
        var colors = Array.ConvertAll(parts, part => part.Color);
        for (float t = 0; prop.Lives(); t += Time.Delta)
        {
            float k = Ease.Smooth(t / CAVE_PROPS_FADE);
            prop.Object.Position = start - new Vector2(0, k * CAVE_PROPS_SINK);
            for (int i = 0; i < parts.Length; i++)
                if (parts[i].Lives()) parts[i].Color = colors[i].WithAlpha(colors[i].A * (1 - k));
            if (t >= CAVE_PROPS_FADE) prop.Object.Discard();
            yield return null;
        }
    }
}
