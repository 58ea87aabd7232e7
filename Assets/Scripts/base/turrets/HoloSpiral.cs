/*
 * Supplies tuning values that PrinterHolo.Of copies into a new Look on every Draw of a non-iron
 * subject, so a change shows at the next draw.
 */
namespace Tarnwel;

/// <summary>The look of the hologram of the spiral coil that a turret's printer lacks. PrinterHolo draws it.</summary>
public static class HoloSpiral
{
    [Knob("Помеха: раз в, с", 0.2f, 6, 0.05f, "как часто деталь на миг уезжает на пиксель вбок")]
    public static float GLITCH_EVERY = 1.6f;

    [Knob("Помеха: длина, с", 0.01f, 0.5f, 0.01f, "сколько длится помеха; у каждой второй — вдвое")]
    public static float GLITCH_LEN = 0.08f;

    /// <summary>
    /// Draw multiplies this by the glitch's signed offset, so the rows slide the same way as the
    /// picture.
    /// </summary>
    [Knob("Строки через одну, пикс", 0, 3, 1, "насколько в помеху уходят ещё строки через одну; 0 — не уходят")]
    public static int ROWS;

    [Knob("Покачивание, пикс", 0, 4, 0.1f)] public static float BOB = 0.8f;
    [Knob("Покачивание: период, с", 0.3f, 8, 0.1f)] public static float BOB_T = 2.4f;
    [Knob("Мерцание: тусклее всего", 0, 1, 0.01f)] public static float LOW = 0.3f;
    [Knob("Мерцание: ярче всего", 0, 1, 0.01f)] public static float HIGH = 0.85f;
    /// <summary>
    /// Added to the pulse before clamping to 0–1: opacity stays within 0.3 − 0.12 = 0.18 and 0.85 +
    /// 0.12 = 0.97.
    /// </summary>
    [Knob("Мерцание: дрожь", 0, 0.5f, 0.01f)] public static float FLICKER = 0.12f;
}
