namespace Gloamfield.Client.Util;

public static class Extension
{
    /// <summary>How each currency is written where it is paid; "#" stands for the amount.</summary>
    private static readonly Dictionary<string, (string Form, int Decimals, bool HasComma)> Currencies =
        new(StringComparer.OrdinalIgnoreCase)
        {
            ["USD"] = ("$#", 2, false),
            ["CAD"] = ("$#", 2, false),
            ["AUD"] = ("$#", 2, false),
            ["MXN"] = ("$#", 2, false),
            ["SGD"] = ("$#", 2, false),
            ["HKD"] = ("HK$#", 2, false),
            ["TWD"] = ("NT$#", 2, false),
            ["GBP"] = ("£#", 2, false),
            ["EUR"] = ("#\u00A0€", 2, true),
            ["BRL"] = ("R$\u00A0#", 2, true),
            ["CNY"] = ("¥#", 2, false),
            ["JPY"] = ("¥#", 0, false),
            ["KRW"] = ("₩#", 0, false),
            ["THB"] = ("฿#", 2, false),
            ["VND"] = ("#\u00A0₫", 0, true),
        };

    /// <summary>A price as the people who pay in that currency write it; only the amount for an unknown one.</summary>
    public static string FormatCurrency(double amount, string currencyCode)
    {
        if (!Currencies.TryGetValue(currencyCode, out var currency))
            return amount.ToString("0.00");
        var number = amount.ToString("N" + currency.Decimals);
        if (currency.HasComma)
            number = string.Concat(number.Select(static sign => sign switch { '.' => ',', ',' => '.', _ => sign }));
        return currency.Form.Replace("#", number);
    }
}
