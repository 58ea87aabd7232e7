/*
 * Walks the IL bytes of a method, such as one from Methods, instruction by instruction, with CODES
 * giving each operand's length, and yields the fields and methods that the instructions name.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Game.Tests;

/// <summary>Reads compiled methods, for rules that hold for the whole program.</summary>
static class CompiledCode
{
    /// <summary>
    /// The keys are signed: the two-byte code 0xFE01 is stored as −511, so the lookup must cast to
    /// short too.
    /// </summary>
    static readonly Dictionary<short, OpCode> CODES =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>All methods and constructors of a type, static ones too.</summary>
    public static IEnumerable<MethodBase> Methods(Type type) =>
        type.GetMembers(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public |
            BindingFlags.NonPublic).OfType<MethodBase>();

    /// <summary>The fields and methods that a method uses, in the order of its code.</summary>
    public static IEnumerable<(OpCode Code, MemberInfo Target)> UsedMembers(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } il) yield break;
        var ofType = method.DeclaringType!.GetGenericArguments();
        // GetGenericArguments throws on constructors, hence the check. Tokens in generic code need
        // these arguments to resolve.
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < il.Length;)
        {
            var code = CODES[il[at] == 0xFE ? (short)(0xFE00 | il[at + 1]) : il[at]];
            at += code.Size;
            // Fewer than four bytes may be left, as after a final ret; the 0 then goes unused.
            int operand = il.Length - at < 4 ? 0 : BinaryPrimitives.ReadInt32LittleEndian(il.AsSpan(at));
            // A wrong length would make operand bytes pass for opcodes. A switch with three
            // targets takes 4 + 4 * 3 = 16 bytes.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * operand,
                _ => 4,
            };
            if (code.OperandType is OperandType.InlineField or OperandType.InlineMethod)
                yield return (code, method.Module.ResolveMember(operand, ofType, ofMethod)!);
        }
    }
}
