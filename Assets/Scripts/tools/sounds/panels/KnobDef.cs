namespace Tarnwel;

public sealed partial class SoundForge
{
    /// <summary>A knob of the panel.</summary>
    /// <param name="OneShot">It does nothing to a loop.</param>
    /// <param name="Hundredths">Its value is shown divided by a hundred.</param>
    sealed record KnobDef(string Title, string Tip, string Unit, int Min, int Max, bool OneShot, bool Hundredths,
        Func<SoundShape.Knobs, int> Get, Func<SoundShape.Knobs, int, SoundShape.Knobs> Set);

    static readonly KnobDef[] KNOB_DEFS =
    [
        new("Высота",      "выше — и короче, как у плёнки",                                   "пт", -12, 12,  false, false, k => k.pitch,   (k, v) => k with { pitch = v }),
        new("Срез верхов", "глуше и тусклее",                                                 null, 0,   100, false, false, k => k.dark,    (k, v) => k with { dark = v }),
        new("Срез низов",  "тоньше и легче",                                                  null, 0,   100, false, false, k => k.thin,    (k, v) => k with { thin = v }),
        new("Грязь",       "перегруз и насыщение",                                            null, 0,   100, false, false, k => k.dirt,    (k, v) => k with { dirt = v }),
        new("Нарастание",  "плавный вход звука, секунды",                                     "с",  0,   300, true,  true,  k => k.fadeIn,  (k, v) => k with { fadeIn = v }),
        new("Затухание",   "плавный уход звука в конце, секунды",                             "с",  0,   300, true,  true,  k => k.fadeOut, (k, v) => k with { fadeOut = v }),
        new("Начало",      "срезать начало записи: сколько процентов убрать спереди",         "%",  0,   90,  false, false, k => k.head,    (k, v) => k with { head = v }),
        new("Хвост",       "сколько звука оставить",                                          "%",  10,  100, false, false, k => k.tail,    (k, v) => k with { tail = v }),
    ];
}
