using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;
using Tarnwel;

namespace Game.Tests;

/// <summary>
/// A class computes its statics from top to bottom, and file by file if it lies in several. One that needs a later one finds
/// 0, null or a clear colour there, and nothing says so.
/// </summary>
public class StaticOrderTests
{
    static readonly Assembly[] PROGRAM = [typeof(World).Assembly, typeof(App).Assembly];

    static readonly Dictionary<short, OpCode> CODES =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    [Fact]
    public void NoStaticIsComputedBeforeWhatItNeeds() =>
        Assert.Empty(PROGRAM.SelectMany(code => code.GetTypes()).Where(HasStart).SelectMany(type => new Start(type).Early()));

    static bool HasStart(Type type) => type.TypeInitializer != null && !type.ContainsGenericParameters;

    /// <summary>Follows a class's start through all that it calls, as if every branch were taken.</summary>
    sealed class Start(Type type)
    {
        readonly HashSet<MemberInfo> unset =
            [.. Steps(type.TypeInitializer!).Where(step => step.Code == OpCodes.Stsfld).Select(step => step.Target)];
        readonly HashSet<MethodBase> seen = [];
        readonly List<string> early = [];

        public List<string> Early()
        {
            Follow(type.TypeInitializer!, "");
            return early;
        }

        void Follow(MethodBase method, string path)
        {
            if (!seen.Add(method)) return;
            foreach (var (code, target) in Steps(method))
            {
                if (!PROGRAM.Contains(target.Module.Assembly) || code == OpCodes.Ldftn) continue;
                string further = $"{path} by {target.DeclaringType!.Name}.{target.Name}";
                // Whoever uses another class's static, or makes one of its objects, starts that class first.
                bool starts = target is FieldInfo { IsStatic: true } or MethodBase { IsStatic: true } or ConstructorInfo;
                if (starts && HasStart(target.DeclaringType)) Follow(target.DeclaringType.TypeInitializer!, further);
                if (code == OpCodes.Stsfld) unset.Remove(target);
                else if (unset.Contains(target)) early.Add($"{type.Name}.{target.Name} is read too early{path}");
                else if (target is MethodBase called) Follow(called, further);
            }
        }
    }

    /// <summary>The fields and methods that a method uses, in the order of its code.</summary>
    static IEnumerable<(OpCode Code, MemberInfo Target)> Steps(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } il) yield break;
        var ofType = method.DeclaringType!.GetGenericArguments();
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < il.Length;)
        {
            var code = CODES[il[at] == 0xFE ? (short)(0xFE00 | il[at + 1]) : il[at]];
            at += code.Size;
            int token = il.Length - at < 4 ? 0 : BinaryPrimitives.ReadInt32LittleEndian(il.AsSpan(at));
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * token,
                _ => 4,
            };
            if (code.OperandType is OperandType.InlineField or OperandType.InlineMethod)
                yield return (code, method.Module.ResolveMember(token, ofType, ofMethod)!);
        }
    }
}
