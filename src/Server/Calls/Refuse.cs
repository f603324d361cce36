/*
 * If throws a CallRefused with the given code when its condition is true; Unless negates its
 * condition and calls If.
 */
using System.Diagnostics.CodeAnalysis;

namespace Gloamfield.Server.Calls;

/// <summary>A rule's conditions, one a line.</summary>
public static class Refuse
{
    public static void If([DoesNotReturnIf(true)] bool condition, err code)
    {
        if (condition)
            throw new CallRefused(code);
    }

    public static void Unless([DoesNotReturnIf(false)] bool condition, err code) => If(!condition, code);
}
