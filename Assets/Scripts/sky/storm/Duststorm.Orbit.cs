namespace Tarnwel;

// Junk that a near twister has picked up: it flies around the funnel, now behind it and now in front.
public partial class Duststorm
{
    /// <summary>
    /// Pieces of junk around a twister. One in TUMBLER_EVERY is a tumbleweed; of the others, one in LOOT_EVERY is large.
    /// </summary>
    const int ORBIT_COUNT = 14, TUMBLER_EVERY = 7, LOOT_EVERY = 2;

    /// <summary>Height of the lowest piece, and from one piece to the next, in pixels.</summary>
    const float ORBIT_LOW = 14, ORBIT_STEP = 9;

    /// <summary>Pixels from the middle of the twister's foot to the nearest pieces.</summary>
    const float ORBIT_REACH = 20;

    /// <summary>Frames per second in which a piece turns over.</summary>
    const float ORBIT_FPS = 12;

    /// <summary>Pictures of the large pieces.</summary>
    readonly Sprite[][] lootArt = [Tex.Frames("twister_barrel"), Tex.Frames("twister_wheel"), Tex.Frames("twister_plank")];

    void Orbit()
    {
        foreach (var twister in twisters)
        {
            if (!twister.Near) continue;
            float tall = twister.Quad.Object.Scale.Y;
            var color = pictureTint.WithAlpha(twister.Fade * seen);
            for (int i = 0; i < ORBIT_COUNT; i++)
            {
                // Radians around the funnel: what flies high is slower, and the golden angle keeps the pieces apart.
                float turn = (4.2f - 0.12f * i) * twister.Spin + 2.4f * i, high = ORBIT_LOW + ORBIT_STEP * i, up = high / tall;
                float reach = ORBIT_REACH + i % 3 * 7 + twister.Wide * up, behind = Maths.Sin(turn);
                Vector2 at = new(twister.MiddleAt(up) + reach * Maths.Cos(turn), high + 0.2f * reach * behind);
                var small = i % TUMBLER_EVERY == 3 ? tumblerArt : scrapArt[i % KINDS];
                var sheet = i % LOOT_EVERY == 0 ? lootArt[i / LOOT_EVERY % lootArt.Length] : small;
                int order = ORDER_TWISTER_NEAR + (behind > 0 ? -1 : 3);
                Show(Picture(sheet, ORBIT_FPS * twister.Spin + i), at, order, color, flip: i % 2 == 0);
            }
        }
    }
}
