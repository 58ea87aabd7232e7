namespace Tarnwel;

public sealed partial class SoundForge
{
    /// <summary>A knob of the panel.</summary>
    /// <param name="Unit">Shown after the number; null for none. "пт": semitones.</param>
    /// <param name="Fade">
    /// Whether the knob, with Min and Max, counts in hundredths of a second. Such a knob does nothing to a loop.
    /// </param>
    sealed record KnobDef(string Title, string Unit, int Min, int Max, bool Fade,
        Func<SoundShape.Knobs, int> Get, Func<SoundShape.Knobs, int, SoundShape.Knobs> Set);

    /// <summary>
    /// The panel's knobs. "Начало" and "Хвост" are the places where the sound begins and ends, in percent of the clip's length;
    /// SoundShape.Window has the same limits for them. No knob sets the reverberation, which only the bus adds.
    /// </summary>
    static readonly KnobDef[] KNOB_DEFS =
    [
        new("Высота",      "пт", -12, 12,  false, k => k.pitch,   (k, v) => k with { pitch = v }),
        new("Срез верхов", null, 0,   100, false, k => k.dark,    (k, v) => k with { dark = v }),
        new("Срез низов",  null, 0,   100, false, k => k.thin,    (k, v) => k with { thin = v }),
        new("Грязь",       null, 0,   100, false, k => k.dirt,    (k, v) => k with { dirt = v }),
        new("Нарастание",  "с",  0,   300, true,  k => k.fadeIn,  (k, v) => k with { fadeIn = v }),
        new("Затухание",   "с",  0,   300, true,  k => k.fadeOut, (k, v) => k with { fadeOut = v }),
        new("Начало",      "%",  0,   90,  false, k => k.head,    (k, v) => k with { head = v }),
        new("Хвост",       "%",  10,  100, false, k => k.tail,    (k, v) => k with { tail = v }),
    ];

    /// <summary>Hints for the knobs, in the order of KNOB_DEFS.</summary>
    static readonly string[] KNOB_TIPS =
    [
        "выше — и короче, как у плёнки",
        "глуше и тусклее",
        "тоньше и легче",
        "перегруз и насыщение",
        "плавный вход звука, секунды",
        "плавный уход звука в конце, секунды",
        "срезать начало записи: сколько процентов убрать спереди",
        "сколько звука оставить",
    ];
}
